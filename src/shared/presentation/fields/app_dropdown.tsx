/*
 * Wraps a native select whose chosen value belongs to the parent. A change is mapped back to the
 * typed option by its position, with the current value as the fallback if no option is selected.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import styles from './app_dropdown.module.css';

interface Props<T extends string> {
  /** Its name for screen readers. */
  readonly label: string;
  readonly value: T;
  /**
   * Must be distinct, as each option also serves as its React key.
   */
  readonly options: readonly T[];
  readonly textOf: (option: T) => string;
  readonly onChanged: (option: T) => void;
}

/** A choice of one option, in the device's own menu. */
export function AppDropdown<T extends string>({
  label,
  value,
  options,
  textOf,
  onChanged,
}: Props<T>) {
  return (
    <div className={styles.field}>
      <select
        className={styles.menu}
        aria-label={label}
        value={value}
        onChange={({ target }) => onChanged(options[target.selectedIndex] ?? value)}
      >
        {options.map((option) => (
          <option key={option} value={option}>
            {textOf(option)}
          </option>
        ))}
      </select>
      <CaretDownIcon className={styles.caret} weight="bold" aria-hidden="true" />
    </div>
  );
}
