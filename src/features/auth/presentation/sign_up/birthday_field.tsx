import { CalendarBlankIcon } from '@phosphor-icons/react/dist/csr/CalendarBlank';
import { useL10n } from '@/shared/l10n/use_l10n';
import { formatDate, parseDate } from '@/shared/utils/dates';
import styles from './birthday_field.module.css';

interface Props {
  readonly value: Date;
  readonly onChanged: (date: Date) => void;
}

/** Shows the date in the client's language, and opens the device's own date picker. */
export function BirthdayField({ value, onChanged }: Props) {
  const l10n = useL10n();
  const [year, month, day] = [value.getFullYear(), value.getMonth() + 1, value.getDate()] as const;
  const shown = formatDate(value, 'yyyy-MM-dd');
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
        // Not `value`: with each typed digit of a year, React would reset an incomplete date.
        defaultValue={shown}
        onClick={(event) => event.currentTarget.showPicker?.()}
        onChange={({ target }) => {
          if (target.validity.valid && target.value) onChanged(parseDate(target.value));
        }}
        onBlur={({ target }) => {
          // Drops an incomplete date, as only the shown one is sent.
          target.value = shown;
        }}
      />
    </span>
  );
}
