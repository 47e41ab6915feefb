import { useL10n } from '@/shared/l10n/use_l10n';
import type { Action } from '../buttons/use_busy_action';
import styles from './app_error_reload_widget.module.css';
import { ReloadButton } from './reload_button';

interface Props {
  readonly message?: string | undefined;
  readonly onReload: Action;
}

/** Shows that a part of a screen could not be loaded, with a button to try again. */
export function AppErrorReloadWidget({ message, onReload }: Props) {
  const l10n = useL10n();
  return (
    <div className={styles.content} role="alert">
      <p className={styles.message}>{message ?? l10n.error}</p>
      <ReloadButton onPressed={onReload} />
    </div>
  );
}
