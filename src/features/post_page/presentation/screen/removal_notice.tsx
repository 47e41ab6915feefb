/*
 * Shows a notice with the picture's id, a link to the objection form and a button to delete the
 * post. It needs only the id, not the post, so it can be rendered without loading anything about
 * the picture.
 */
import { showDeletePostDialog } from '@/features/post/presentation/dialogs/delete_post_dialog';
import { useBuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { copyText } from '@/shared/presentation/copy_text';
import { launchInApp } from '@/shared/presentation/launch_url';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './removal_notice.module.css';

/** Replaces a post that moderation has removed, and says how to appeal. */
export function RemovalNotice({ pictureId }: { readonly pictureId: string }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  // Both the address and the text shown for it come from the settings, so neither is written into
  // this component.
  const { objectionFormUrl, objectionFormDisplayLink } = useWatch(appSettingsProvider);
  // The id is displayed exactly as it is copied. Deleting goes through a dialog, which gets the id
  // and handles the rest.
  return (
    <div className={styles.notice}>
      <p>{l10n.sensitivePost}</p>
      <p className={styles.id}>
        {pictureId}
        <AppTextCopyButton onPressed={() => void copyText(context, ref, pictureId)} />
      </p>
      <button
        type="button"
        className={styles.link}
        onClick={() => void launchInApp(context, ref, objectionFormUrl)}
      >
        {objectionFormDisplayLink}
      </button>
      <button
        type="button"
        className={styles.delete}
        onClick={() => showDeletePostDialog(context, ref, pictureId)}
      >
        {l10n.deleteThis}
      </button>
    </div>
  );
}
