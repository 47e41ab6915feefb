/*
 * Shows a label and its value. An undefined value and an empty one are both falsy, so either gives
 * the localized text for an unset fact.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import styles from './characteristic_column.module.css';

interface Props {
  readonly label: string;
  readonly value: string | undefined;
  /** Above and below. */
  readonly spacing: number;
}

/** One fact about a character. */
export function CharacteristicColumn({ label, value, spacing }: Props) {
  const l10n = useL10n();
  return (
    <span className={styles.column} style={{ paddingBlock: s(spacing) }}>
      <span className={styles.label}>{label}</span>
      <span className={styles.value}>{value || l10n.unset}</span>
    </span>
  );
}
