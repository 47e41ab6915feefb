import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import styles from './character_page.module.css';

interface Props {
  readonly text: string;
  readonly onPressed: Action | undefined;
  /** True if it confirms or submits a change. */
  readonly holds?: boolean | undefined;
  /** The accent colour unless given. */
  readonly color?: string;
}

/** The small text button of a character's pages. */
export function TextAction({ text, onPressed, holds, color }: Props) {
  const child = (
    <span className={styles.action} style={{ color }}>
      {text}
    </span>
  );
  return <AsyncTextButton child={child} onPressed={onPressed} holds={holds} />;
}
