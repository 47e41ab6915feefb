/*
 * Lists the level rewards and lets the user claim the next one. The order comes from the last
 * claimed level, and each row derives its own state from the shared level state. A successful
 * claim updates that state, so the list moves on and the next row opens without the catalogue
 * being loaded again.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { LockIcon } from '@phosphor-icons/react/dist/csr/Lock';
import { assets } from '@/gen/assets';
import { useBuildContext } from '@/router';
import type { RewardRouteArgs } from '@/router/routes';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { fromLastTaken, type LevelReward, rewardState } from '../domain/level_reward';
import { acquiredLevelProvider, lastLevelProvider } from '../state/level_state';
import { postRewardGrant } from './reward_actions';
import styles from './reward_screen.module.css';

/** The rewards of the levels, which are claimed in order. */
export function RewardScreen({ catalog }: RewardRouteArgs) {
  const l10n = useL10n();
  // `fromLastTaken` works by position and so expects the reward of level n at index n - 1. With 12
  // claimed, a longer catalogue starts at index 11, which is level 12.
  const acquired = useWatch(acquiredLevelProvider);
  return (
    <AppPage head={<AppBar title={l10n.levelUpRewards} />} hasCards>
      <ul className={styles.rewards}>
        {fromLastTaken(catalog, acquired).map((reward) => (
          <RewardItem key={reward.level} {...reward} />
        ))}
      </ul>
    </AppPage>
  );
}

function RewardItem({ level, diamonds }: LevelReward) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const names = useControlNames();
  // At level 12.4 with 11 claimed, reward 12 is `next` and 13 is `locked`. Once 12 is claimed it
  // becomes `taken`, and 13 stays locked until the level goes beyond 13.
  const state = rewardState(level, useWatch(lastLevelProvider));
  // `next` and `waiting` look alike on the button. What sets them apart is the handler below,
  // which only `next` gets, and the style of the row.
  const face = {
    taken: { child: <CheckIcon weight="fill" size={22} />, label: l10n.received },
    locked: { child: <LockIcon weight="fill" size={22} />, label: names.locked },
    next: { text: 'GET' },
    waiting: { text: 'GET' },
  }[state];
  return (
    <li className={state === 'next' ? styles.next : styles.reward}>
      <div className={styles.prize}>
        <p className={styles.diamonds}>
          <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />× {diamonds}
        </p>
        <ScaleDown>{l10n.reward(level)}</ScaleDown>
      </div>
      <AppElevatedButton
        {...face}
        width={s(96)}
        height={s(40)}
        onPressed={state === 'next' ? () => postRewardGrant(context, ref, level) : undefined}
      />
    </li>
  );
}
