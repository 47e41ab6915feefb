/*
 * Builds the dialog that hands out the starting bonus and shows which of the first days were
 * stamped. The gift count is read once per render from the A/B test configuration, while the
 * stamps come from the watched login map and so follow it when it changes. The stamp list finds
 * the latest stamped day by itself, marks that tile as new and scrolls to it.
 */
import { useLayoutEffect, useRef } from 'react';
import { assets } from '@/gen/assets';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { formatBonusUpdateTime, formatToCurrentTimezone } from '@/shared/utils/dates';
import { useProviderRef, useWatch } from '@/state/react';
import { rookieBonusLoginMapProvider } from '../state/login_history_state';
import { BonusDialog } from './bonus_dialog';
import { DailyBonusRibbonItem, diamondStamps } from './daily_bonus_ribbon_item';
import styles from './stamps.module.css';

/** The bonus for the first days of a new account. */
export function RookieBonusDialog({ exp }: { readonly exp: string }) {
  const l10n = useL10n();
  const { rookieBonusQuantity } = useProviderRef().read(abTestConfigProvider);
  const notes = [l10n.bonusTicketReset(formatBonusUpdateTime())];
  // An empty exp means that there is no expiry to tell, so only the note about the reset time is
  // shown.
  if (exp !== '') {
    const { date, time } = formatToCurrentTimezone(exp);
    notes.push(l10n.freeDiamondsExpireOn(date, time));
  }
  return (
    <BonusDialog
      title={l10n.rookieBonusDialogTitle}
      stamps={<RookieBonusStampContent />}
      gifts={[
        {
          label: l10n.rookieBonus2,
          picture: <img src={assets.items.diamondBlue} alt={l10n.blueDiamond} />,
          count: rookieBonusQuantity,
        },
      ]}
      notes={notes}
    />
  );
}

function RookieBonusStampContent() {
  const l10n = useL10n();
  const days = useWatch(rookieBonusLoginMapProvider);
  // The latest stamped day stands in for today. With days 1 to 3 stamped this is 2; with no stamp
  // it is -1, which matches no index, so no tile is marked as new.
  const today = days.lastIndexOf(true);
  const list = useRef<HTMLUListElement>(null);
  // Runs before the browser paints, so the list appears already scrolled. With today at -1 there
  // is no such child and the list stays at the top.
  useLayoutEffect(() => {
    const tile = list.current!.children[today] as HTMLElement | undefined;
    // Leaves one tile's height above the current one: an offset of 400 and a height of 80 scroll
    // to 320. A negative result for the first tile is clamped to 0 by the browser.
    if (tile) list.current!.scrollTop = tile.offsetTop - tile.offsetHeight;
  }, [today]);
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls, also by the keyboard
    <ul ref={list} className={styles.days} tabIndex={0} aria-label={l10n.rookieBonus2}>
      {days.map((stamped, index) => (
        <DailyBonusRibbonItem
          key={l10n.dayCount(index + 1)}
          label={l10n.dayCount(index + 1)}
          pictures={diamondStamps}
          stamped={stamped}
          isNew={index === today}
        />
      ))}
    </ul>
  );
}
