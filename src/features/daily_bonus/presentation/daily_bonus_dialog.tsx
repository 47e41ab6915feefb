/*
 * Shows the day's diamonds in the shared BonusDialog, with stamps for this week's logins, one gift
 * for each ticket, and notes on the reset and the expiry. The button closes the dialog first and
 * then runs follow, which takes the bonus.
 */
import { refreshMyProfile } from '@/features/profile/state/my_profile';
import { assets } from '@/gen/assets';
import type { L10n } from '@/gen_l10n/l10n';
import { useL10n } from '@/shared/l10n/use_l10n';
import { formatBonusUpdateTime, formatToCurrentTimezone } from '@/shared/utils/dates';
import { useProviderRef, useWatch } from '@/state/react';
import type { TicketInfo } from '../domain/ticket_dist_response';
import { weeklyLoginMapProvider } from '../state/login_history_state';
import { BonusDialog } from './bonus_dialog';
import { diamondStamps } from './daily_bonus_ribbon_item';
import { takeBonus } from './take_bonus';
import { WeekStamps } from './week_stamps';

interface Props {
  /** Whether a new account has just opened the client for the first time. */
  readonly isLaunch: boolean;
  /**
   * The rookie bonus is filtered out by bonusPopUps, which also builds no dialog when nothing else
   * is left.
   */
  readonly tickets: readonly TicketInfo[];
  /** When the diamonds expire, as a string in UTC. */
  readonly exp: string;
}

/** The day's login bonus, with this week's stamps. */
export function DailyBonusDialog({ isLaunch, tickets, exp }: Props) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const days = useWatch(weeklyLoginMapProvider);
  // The expiry is split into date and time in the user's own time zone, as the note takes them
  // separately.
  const { date, time } = formatToCurrentTimezone(exp);
  const follow = () => {
    takeBonus(ref, isLaunch);
    // ContestDailyBonusDialog, by contrast, refreshes the profile in both cases.
    if (isLaunch) refreshMyProfile(ref);
  };
  return (
    <BonusDialog
      title={l10n.titleDailyBonusDialog}
      stamps={<WeekStamps days={days} pictures={diamondStamps} />}
      gifts={tickets.map(({ name, count }) => ({
        label: localizeBonusType(name, l10n),
        picture: <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />,
        count,
      }))}
      notes={[l10n.bonusTicketReset(formatBonusUpdateTime()), l10n.bonusTicketExpire(date, time)]}
      onTaken={follow}
    />
  );
}

/**
 * Names are matched exactly, including case. A name without a translation is shown as the service
 * sent it, so a new kind of bonus still gets a label.
 */
function localizeBonusType(name: string, l10n: L10n): string {
  switch (name) {
    case 'Login Bonus':
      return l10n.loginBonus;
    case 'Release Bonus':
      return l10n.releaseBonus;
    case 'Bug Apology':
      return l10n.bugApology;
    case 'Bonus':
      return l10n.bonus;
    default:
      return name;
  }
}
