/*
 * Draws a checkbox with its text inside one label, so that a tap on the text toggles it too. The
 * parent owns `value`: a tap reports the wanted state through `onChanged`, and the box changes
 * only when that state comes back.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { type Length, s } from '@/shared/themes/scale';
import styles from './app_checkbox_text.module.css';

interface Props {
  readonly text: string;
  readonly value: boolean;
  readonly onChanged: (value: boolean) => void;
  /**
   * Fills the checked box and then also replaces `color` on its outline.
   */
  readonly activeColor: string;
  /** The colour of the box's outline and of the label. */
  readonly color?: string;
  readonly fontSize?: Length;
  readonly boxSize?: Length;
  /**
   * Enlarges the box as painted, while the row still reserves `boxSize` for it.
   */
  readonly scale?: number;
  readonly padding?: Length;
}

export function AppCheckboxText({
  text,
  value,
  onChanged,
  activeColor,
  color,
  fontSize = s(14),
  boxSize = s(20),
  scale = 1,
  padding = 0,
}: Props) {
  return (
    <label className={styles.row} style={{ padding }}>
      <span className={styles.place} style={{ width: boxSize, height: boxSize, scale }}>
        <input
          type="checkbox"
          className={styles.box}
          style={{
            borderColor: value ? activeColor : color,
            background: value ? activeColor : undefined,
          }}
          checked={value}
          onChange={(event) => onChanged(event.target.checked)}
        />
        {value && <CheckIcon className={styles.check} weight="bold" />}
      </span>
      <span className={styles.label} style={{ color, fontSize }}>
        {text}
      </span>
    </label>
  );
}
