import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { TextLink } from '../auth_page';
import styles from './sign_in_waiting.module.css';

/**
 * Covers the screen while the person chooses an account in another window, until the returned handle
 * closes it. Closing it by hand gives the sign-in up: the client can't tell whether the other window
 * is still in use.
 */
export function showSignInWaiting(
  context: BuildContext,
  attempt: AbortController,
): { close(): void } {
  const overlay = context.showModal<'isOver'>(() => <Waiting />, {
    barrierDismissible: false,
    label: context.l10n.loading,
  });
  void overlay.closed.then((reason) => reason === 'isOver' || attempt.abort());
  return { close: () => overlay.close('isOver') };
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
