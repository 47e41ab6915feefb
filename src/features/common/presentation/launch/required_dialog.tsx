import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { useProviderRef } from '@/state/react';
import { launchAppStore } from './launch_app_store';
import styles from './required_dialog.module.css';

/** Offers an update of the client. A required one can't be dismissed. */
export function RequiredDialog({ isRequired }: { readonly isRequired: boolean }) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const openStore = () => launchAppStore(ref);
  const content = (
    <div className={styles.content}>
      <p>{l10n.needUpdate}</p>
      <p className={styles.hint}>{l10n.ifCannotUpdate}</p>
    </div>
  );
  return isRequired ? (
    <AppOneChoiceDialog
      title={l10n.update}
      content={content}
      buttonText="OK"
      onPressed={openStore}
    />
  ) : (
    <AppTwoChoiceDialog title={l10n.update} content={content} onConfirm={openStore} />
  );
}
