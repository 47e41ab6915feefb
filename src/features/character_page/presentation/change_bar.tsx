import styles from '@/features/character/presentation/character_page.module.css';
import { TextAction } from '@/features/character/presentation/text_action';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { AppBar } from '@/shared/presentation/layout/app_bar';

interface Props {
  /** The page's name for screen readers. */
  readonly name: string;
  readonly onChange: Action;
  /** True if it saves the fact, instead of opening the form for it. */
  readonly holds?: boolean;
}

/** The header of a page with one fact about a character, which has no visible title. */
export function ChangeBar({ name, onChange, holds }: Props) {
  const l10n = useL10n();
  return (
    <AppBar
      title={<span className={styles.unseen}>{name}</span>}
      actions={<TextAction text={l10n.doChange} onPressed={onChange} holds={holds} />}
    />
  );
}
