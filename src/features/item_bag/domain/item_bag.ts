import type { CharacterRegisterLimit } from '@/features/character/domain/character_list_response';
import type { ContestVoteItem } from '@/features/contest/domain/contest_vote_item';
import type { L10n } from '@/gen_l10n/l10n';

/** Why blue diamonds were granted. */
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
  /** Read its UTC fields: they hold the date and time in the service's own zone. */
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

/** Daily bonuses expire after this time, so the expiry tells the day of the bonus. */
const bonusLifetime = 72 * 60 * 60 * 1000;

/** The text that says why blue diamonds were granted. */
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
