/*
 * Lists what a deletion entails, takes a reason, and deletes the account once a dialog has
 * confirmed it. The button starts `askAndDelete`, which waits for `confirmDeletion` and then
 * passes the address from the route and the reason from the screen's state to `deleteAccount`. A
 * refusal in the dialog ends it before anything is marked or sent.
 */
import { useState } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import type { DeleteAccountRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './delete_account_screen.module.css';
import { deleteAccount } from './leave_account';

/**
 * The limit is given to the field alone; the reason is not shortened again before it is sent.
 */
const longestReason = 1500;

/** Explains the consequences of a deletion, and deletes the account. */
export function DeleteAccountScreen({ email }: DeleteAccountRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // May stay empty: nothing here demands a reason before the deletion.
  const [reason, setReason] = useState('');
  const askAndDelete = async () => {
    if (!(await confirmDeletion(context))) return;
    // After a failure, its user returns here and can try again.
    context.form.markSent();
    // This is the reason as of the render whose button was pressed, since the function keeps that
    // value while the dialog is open.
    await deleteAccount(context, ref, email, reason);
  };

  return (
    <AppPage head={<AppBar title={l10n.deleteAccount} />} className={styles.column}>
      <h2 className={styles.question}>{l10n.deleteAccount01}</h2>
      <ul className={styles.consequences}>
        <li>{l10n.deleteAccount02}</li>
        <li>{l10n.deleteAccount03}</li>
        <li>{l10n.deleteAccount04}</li>
        <li>{l10n.deleteAccount05}</li>
        <li>{l10n.deleteAccount06}</li>
      </ul>
      <p className={styles.label}>{l10n.deleteReason}</p>
      <div className={styles.reason}>
        <AppTextFormField
          value={reason}
          onChanged={setReason}
          hintText=""
          label={l10n.deleteReason}
          minLines={5}
          maxLines={20}
          maxLength={longestReason}
        />
      </div>
      <div className={styles.action}>
        <AppElevatedButton
          text={l10n.delete}
          color="#bd081c"
          width="calc(0.5 * var(--column))"
          height="max(44px, 0.1 * var(--column))"
          fontSize={s(15)}
          onPressed={askAndDelete}
          holds={false}
        />
      </div>
    </AppPage>
  );
}

/**
 * Opens the dialog and waits until it is closed. The confirming button closes it with true, which
 * is the only result that counts as consent.
 */
async function confirmDeletion(context: BuildContext): Promise<boolean> {
  const answer = showAppDialog<boolean>(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.confirmAccountDeletion}
      message={dialog.l10n.accountDeletionWarning}
      onConfirm={() => dialog.close(true)}
      isDestructive
      isCancelLeft={false}
    />
  ));
  // The comparison turns every other result, such as undefined from a dialog closed without an
  // answer, into a no.
  return (await answer.closed) === true;
}
