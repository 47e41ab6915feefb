import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { useProviderRef } from '@/state/react';
import { askAndUnblock } from './ask_and_unblock';
import styles from './follow_button.module.css';

/** Replaces the follow button in the row of a blocked person. */
export function UnblockButton({ username }: { readonly username: string }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <button
      type="button"
      className={styles.quiet}
      onClick={() => askAndUnblock(context, ref, username)}
    >
      <ScaleDown>{l10n.unblock}</ScaleDown>
    </button>
  );
}
