/*
 * Shows the person's own points in one contest, or a ring or a reload button in their place,
 * depending on the state of a single provider.
 */
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { useProviderRef, useWatch } from '@/state/react';
import { contestMyPointStateProvider } from '../../state/contest_user_ranking';
import { LoadingRing } from '../loading_ring';
import styles from './contest_my_point_widget.module.css';

/** The sum of the points of the signed-in person's entries. */
export function ContestMyPointWidget({ contestId }: { readonly contestId: string }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  // Held in a variable so that the reload button invalidates the very provider that is watched
  // here.
  const provider = contestMyPointStateProvider(contestId);
  const standing = useWatch(provider);
  // There is no default case, so a further `kind` would need a case of its own to show anything.
  switch (standing.kind) {
    case 'loading':
      return <LoadingRing />;
    case 'error':
      return <AppErrorReloadWidget onReload={() => ref.invalidate(provider)} />;
    case 'data':
      return (
        <p className={styles.points}>
          {l10n.messageYourContestPoint(String(standing.value.voteCount))}
        </p>
      );
  }
}
