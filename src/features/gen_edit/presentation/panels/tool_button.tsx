import type { Icon } from '@phosphor-icons/react';
import type { SyntheticEvent } from 'react';
import styles from './panels.module.css';

interface Props {
  readonly icon: Icon;
  readonly label: string;
  /** For a toggle button. */
  readonly isOn?: boolean;
  readonly isDisabled?: boolean;
  readonly onPressed: () => void;
}

export function ToolButton({ icon: Glyph, label, isOn, isDisabled, onPressed }: Props) {
  return (
    <button
      type="button"
      className={styles.tool}
      aria-label={label}
      aria-pressed={isOn}
      disabled={isDisabled}
      onMouseDown={keepFocus}
      onClick={onPressed}
    >
      <Glyph />
    </button>
  );
}

/** A press beside the text field would close the keyboard, and the panel would jump. */
export function keepFocus(press: SyntheticEvent): void {
  press.preventDefault();
}
