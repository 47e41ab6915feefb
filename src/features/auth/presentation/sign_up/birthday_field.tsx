import { CalendarBlankIcon } from '@phosphor-icons/react/dist/csr/CalendarBlank';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './birthday_field.module.css';

interface Props {
  readonly value: Date;
  readonly onChanged: (date: Date) => void;
}

/** Shows the date in the client's language, and opens the device's own date picker. */
export function BirthdayField({ value, onChanged }: Props) {
  const l10n = useL10n();
  const [year, month, day] = [value.getFullYear(), value.getMonth() + 1, value.getDate()] as const;
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return (
    <span className={styles.field}>
      <span>{l10n.birthdayIs(year, month, day)}</span>
      <CalendarBlankIcon weight="bold" className={styles.icon} />
      <input
        type="date"
        className={styles.picker}
        aria-label={l10n.labelBirthday}
        min="1900-01-01"
        max="2022-12-31"
        value={`${year}-${twoDigits(month)}-${twoDigits(day)}`}
        onClick={(event) => event.currentTarget.showPicker?.()}
        onChange={({ target }) => {
          // Without a time, the date would be parsed as UTC.
          if (target.validity.valid && target.value) onChanged(new Date(`${target.value}T00:00`));
        }}
      />
    </span>
  );
}
