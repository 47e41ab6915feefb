import type { CharacterRegisterLimit } from '@/features/character/domain/character_list_response';
import type { ContestVoteItem } from '@/features/contest/domain/contest_vote_item';
import type { L10n } from '@/gen_l10n/l10n';

/** Where blue diamonds came from. */
type RewardType =
  | 'loginBonus'
  | 'rookieBonus'
  | 'levelUpBonus'
  | 'followMissionBonus'
  | 'favoriteMissionBonus'
  | 'createThemeMissionBonus'
  | 'postMissionBonus'
  | 'registerCharacterMissionBonus'
  | 'sendChatMissionBonus'
  | 'editProfileMissionBonus'
  | 'consecutiveLoginMissionBonus'
  | 'postInviterMissionBonus'
  | 'postInviteeMissionBonus';

/** One grant of blue diamonds. */
export interface BlueDiamond {
  readonly exp: Date;
  /** Its UTC fields are the service's own day and time, whatever the device's zone. */
  readonly expAsReceived: Date;
  readonly count: number;
  readonly rewardType: RewardType;
}

/** What the user owns, item by item. */
export interface ItemBag {
  readonly blueDiamond: readonly BlueDiamond[];
  /** Orange diamonds. */
  readonly ticketSuper: number;
  /** Free tickets. */
  readonly dailyTicket: number;
  readonly voteItemList: readonly ContestVoteItem[];
  readonly characterRegisterLimit: CharacterRegisterLimit;
}

/** Bonuses of a day can be spent for so long, which tells the day that they are from. */
const bonusLifetime = 72 * 60 * 60 * 1000;

/** What a grant of blue diamonds was for. */
export function grantSource({ expAsReceived, rewardType }: BlueDiamond, l10n: L10n): string {
  switch (rewardType) {
    case 'loginBonus':
    case 'rookieBonus': {
      const day = new Date(expAsReceived.getTime() - bonusLifetime);
      return l10n.freeDistribution(`${day.getUTCMonth() + 1}/${day.getUTCDate()}`);
    }
    case 'levelUpBonus':
      return l10n.questCompletionReward(l10n.levelUp);
    case 'followMissionBonus':
      return l10n.questCompletionReward(l10n.follow);
    case 'favoriteMissionBonus':
      return l10n.questCompletionReward(l10n.likes);
    case 'createThemeMissionBonus':
      return l10n.questCompletionReward(l10n.createIllustrationWithThemeFeature);
    case 'postMissionBonus':
      return l10n.questCompletionReward(l10n.post);
    case 'registerCharacterMissionBonus':
      return l10n.questCompletionReward(l10n.ocRegistration);
    case 'sendChatMissionBonus':
      return l10n.questCompletionReward(l10n.chat);
    case 'editProfileMissionBonus':
      return l10n.questCompletionReward(l10n.questEditProfile);
    case 'consecutiveLoginMissionBonus':
      return l10n.questCompletionReward(l10n.consecutiveLogin);
    case 'postInviterMissionBonus':
    case 'postInviteeMissionBonus':
      return l10n.inviteReward;
  }
}
