/*
 * Shows the day's contest candy in the shared BonusDialog. The stamps come from the bonus history
 * on the device, laid over the days of the current week, and the gifts from the items passed in.
 * The button closes the dialog first and then runs follow.
 */
import type { ContestVoteItem } from '@/features/contest/domain/contest_vote_item';
import { recentContestBonusHistoryListProvider } from '@/features/contest/state/recent_contest_bonus_history_list';
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { daysOfWeek } from '@/shared/utils/calendar_days';
import { formatBonusUpdateTime } from '@/shared/utils/dates';
import { useProviderRef, useWatch } from '@/state/react';
import { BonusDialog } from './bonus_dialog';
import styles from './contest_daily_bonus_dialog.module.css';
import { takeBonus } from './take_bonus';
import { WeekStamps } from './week_stamps';

/**
 * Has the same shape as diamondStamps, so that WeekStamps can draw either set.
 */
const candyStamps = {
  gift: assets.contest.halloween2024.voteItem.onePoint,
  ribbon: assets.contest.halloween2024.dailyBonus.ribbon,
};

interface Props {
  readonly items: readonly ContestVoteItem[];
  /**
   * Only passed on to takeBonus; the dialog looks the same either way.
   */
  readonly isLaunch: boolean;
}

/** The day's candy during a contest, with the stamps collected on this device. */
export function ContestDailyBonusDialog({ items, isLaunch }: Props) {
  const ref = useProviderRef();
  const l10n = useL10n();
  // The new bonus is added to this list as soon as the service grants it, before the dialog is
  // built, so today is already among the received days.
  const received = useWatch(recentContestBonusHistoryListProvider);
  const follow = () => {
    takeBonus(ref, isLaunch);
    refreshMyProfile(ref);
  };
  return (
    <BonusDialog
      title={l10n.halloweenEventLoginBonus}
      stamps={<WeekStamps days={daysOfWeek(new Date(), received)} pictures={candyStamps} />}
      gifts={items.map(({ name, s3, quantity }) => ({
        label: l10n.loginBonus,
        picture: (
          <span className={styles.candy}>
            <FitNetworkImage url={s3} size={s(32)} alt={name} />
          </span>
        ),
        count: quantity,
      }))}
      notes={[l10n.bonusTicketReset(formatBonusUpdateTime())]}
      color="var(--contest)"
      onTaken={follow}
    />
  );
}
