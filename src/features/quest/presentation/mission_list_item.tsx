/*
 * Draws one quest as a card with its title, progress and reward, both on the quest board and in
 * the congratulation dialog. The card looks the same in both places; `place` is only handed down
 * to the reward box, where it selects the button and with it what happens after a claim.
 */
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCard } from '@/shared/presentation/layout/app_card';
import { AppProgressBar } from '@/shared/presentation/layout/app_progress_bar';
import { type Mission, progressOf } from '../domain/mission';
import { missionTitle } from '../domain/mission_title';
import { MissionIcon } from './mission_icon';
import styles from './mission_list_item.module.css';
import {
  MissionDialogRewardReceiveButton,
  MissionListRewardReceiveButton,
} from './mission_reward_receive_button';

/** `list` is the quest board and its preview, `dialog` the one that congratulates on a quest. */
type MissionListItemPlace = 'list' | 'dialog';

interface Props {
  readonly mission: Mission;
  readonly place: MissionListItemPlace;
}

/** A quest with its progress and its reward. */
export function MissionListItem({ mission, place }: Props) {
  const l10n = useL10n();
  // Highlights quests that are under way as well as those waiting for their claim. Locked and
  // already rewarded ones get the muted colours.
  const isActive = !mission.rewardReceived && mission.missionState !== 'locked';
  return (
    <AppCard
      hasShadow={true}
      backgroundColor={
        isActive ? 'var(--surface-accent-primary-light)' : 'var(--surface-secondary)'
      }
      borderColor={isActive ? 'var(--primary)' : 'var(--border-divider)'}
    >
      <div className={styles.mission}>
        <div className={styles.title}>
          <MissionIcon missionType={mission.missionType} />
          {missionTitle(mission, l10n)}
        </div>
        <MissionAchievementRateBar rate={progressOf(mission)} />
        <MissionRewardBox mission={mission} place={place} />
      </div>
    </AppCard>
  );
}

/**
 * `rate` comes from `progressOf` and never exceeds 1 once the target is reached, so 7 of 5 shows
 * 100%. The text is rounded but the bar isn't: 2 of 3 reads 67%, and 299 of 300 already reads
 * 100%.
 */
function MissionAchievementRateBar({ rate }: { readonly rate: number }) {
  const l10n = useL10n();
  return (
    <div className={styles.progress}>
      <span>
        {l10n.achievementRate} <span className={styles.rate}>{Math.round(rate * 100)}</span>%
      </span>
      <AppProgressBar value={rate} />
    </div>
  );
}

/**
 * The diamonds are listed even when they are 0, the invitation slots only above 0. The dialog's
 * button closes the context it is rendered in, so `dialog` must be passed only inside a dialog.
 */
function MissionRewardBox({ mission, place }: Props) {
  const l10n = useL10n();
  const { diamonds, inviteSlots } = mission;
  return (
    <div className={styles.reward}>
      <div>
        <div className={styles.diamonds}>
          <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />× {diamonds}
        </div>
        {inviteSlots > 0 && (
          <div className={styles.slots}>
            {l10n.invitationLimit} × {inviteSlots}
          </div>
        )}
      </div>
      {place === 'dialog' ? (
        <MissionDialogRewardReceiveButton mission={mission} />
      ) : (
        <MissionListRewardReceiveButton mission={mission} />
      )}
    </div>
  );
}
