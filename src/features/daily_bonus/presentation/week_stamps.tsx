/*
 * Draws the seven stamps of a week, matching labels, received days and the current weekday by
 * their position alone.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { weekdayIndex } from '@/shared/utils/calendar_days';
import { DailyBonusRibbonItem, type StampPictures } from './daily_bonus_ribbon_item';
import styles from './stamps.module.css';

interface Props {
  /** Whether each day's bonus was received, starting with Monday. */
  readonly days: readonly boolean[];
  readonly pictures: StampPictures;
}

export function WeekStamps({ days, pictures }: Props) {
  const l10n = useL10n();
  // Compared with positions in labels below, so the labels must stay in the order that
  // weekdayIndex counts in, and in that of days, which begins with Monday.
  const today = weekdayIndex(new Date());
  const labels = [
    l10n.monday,
    l10n.tuesday,
    l10n.wednesday,
    l10n.thursday,
    l10n.friday,
    l10n.saturday,
    l10n.sunday,
  ];
  return (
    <ul className={styles.week}>
      {labels.map((label, index) => (
        <DailyBonusRibbonItem
          key={label}
          label={label}
          pictures={pictures}
          stamped={days[index] === true}
          isNew={index === today}
        />
      ))}
    </ul>
  );
}
