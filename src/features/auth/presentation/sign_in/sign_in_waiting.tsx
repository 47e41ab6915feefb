import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { TextLink } from '../auth_page';
import styles from './sign_in_waiting.module.css';

interface SignInWaiting {
  /** Aborted by the user: the client can't tell whether the other window is still in use. */
  readonly signal: AbortSignal;
  close(): void;
}

/** Covers the screen while the person chooses an account in another window. */
export function showSignInWaiting(context: BuildContext): SignInWaiting {
  const givingUp = new AbortController();
  const overlay = context.overlay.showModal(() => <Waiting />, {
    barrierDismissible: false,
    label: context.l10n.loading,
  });
  void overlay.closed.then(() => givingUp.abort());
  return { signal: givingUp.signal, close: () => overlay.close() };
}

function Waiting() {
  const context = useBuildContext();
  const l10n = useL10n();
  return (
    <div className={styles.panel}>
      <AppCircularProgressIndicator radius={16} strokeWidth={4} />
      <p>{l10n.loading}</p>
      <TextLink text={l10n.cancel} onTap={() => context.close()} />
    </div>
  );
}
