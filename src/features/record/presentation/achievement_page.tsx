/*
 * Shows the achievement card inside a frame for saving it as a picture, above which the app bar
 * offers two buttons. On mount the page runs the level check and then refetches the achievement
 * counters. The page and its buttons share state only through providers: the picture button raises
 * cardImageProvider, which cardPictureProvider watches to pick the address of the next picture.
 * Users whose profile lacks the second icon entry get the same card, covered by AchievementLock.
 */
import { GiftIcon } from '@phosphor-icons/react/dist/csr/Gift';
import { UserSwitchIcon } from '@phosphor-icons/react/dist/csr/UserSwitch';
import { openRewards } from '@/features/level/presentation/reward_actions';
import { getLevelCheck, rewardRemainProvider } from '@/features/level/state/level_state';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { SavableCard } from '@/shared/presentation/cards/savable_card';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef, useWatch } from '@/state/react';
import { cardImageProvider, getAchievementsInfo } from '../state/achievements';
import { AchievementCard } from './achievement_card';
import { AchievementLock } from './achievement_lock';
import styles from './achievement_page.module.css';

/** The user's achievement card. While quests are off, it also links to the levels' rewards. */
export function AchievementPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const user = useWatch(myProfileNotifierProvider);
  // A missing or empty second entry locks the page. The card is still rendered below the veil, but
  // inert keeps its save button out of reach of clicks and the keyboard.
  const isLocked = !user.iconS3[1];
  const load = async () => {
    await getLevelCheck(ref);
    // The page may have been left while the level check was awaited, and then the counters aren't
    // requested.
    if (context.mounted) await getAchievementsInfo(ref);
  };
  // Nothing waits for the load, so the page renders at once with the counters that
  // achievementsProvider already holds, which are zeros at first.
  useOnMount(() => void load());
  return (
    <AppPage
      head={<AppBar title={l10n.achievement} actions={<Actions />} />}
      className={isLocked ? styles.lockedPage : styles.page}
    >
      <div className={styles.card} inert={isLocked}>
        <SavableCard savedMessage={l10n.downloadPicture}>
          <AchievementCard user={user} />
        </SavableCard>
      </div>
      {isLocked && <AchievementLock />}
    </AppPage>
  );
}

function Actions() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();
  const { isQuestOpen } = useWatch(abTestConfigProvider);
  // Picks the badge and the label together, so the button's name also tells that rewards are
  // waiting.
  const hasRewardLeft = useWatch(rewardRemainProvider);
  return (
    <div className={styles.actions}>
      <AppIconButton
        icon={<UserSwitchIcon weight="bold" />}
        label={names.nextPicture}
        onPressed={() => ref.notifier(cardImageProvider).update((turn) => turn + 1)}
      />
      {!isQuestOpen && (
        <AppIconButton
          icon={
            <span className={hasRewardLeft ? styles.badged : undefined}>
              <GiftIcon weight="bold" />
            </span>
          }
          label={hasRewardLeft ? l10n.unreceivedRewards : l10n.levelUpRewards}
          onPressed={() => openRewards(context, ref)}
        />
      )}
    </div>
  );
}
