/*
 * Asks for confirmation before a room's messages are deleted, naming what will be lost, and closes
 * once the deletion has succeeded.
 */
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDeleteDialog } from '@/shared/presentation/dialogs/app_delete_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { useProviderRef } from '@/state/react';
import { deleteChatHistory } from '../../state/chat_messages_state';
import styles from './delete_chat_dialog.module.css';

export function showDeleteChatDialog(context: BuildContext, roomId: string): void {
  showAppDialog(context, () => <DeleteChatDialog roomId={roomId} />);
}

function DeleteChatDialog({ roomId }: { readonly roomId: string }) {
  // Taken inside the dialog, so that `close` applies to the dialog and not to the page that opened
  // it.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const onDelete = async () => {
    // Throws if the service refuses, so the next line isn't reached and the dialog stays open. On
    // success the messages and the room list are already invalidated when it closes.
    await deleteChatHistory(ref, roomId);
    dialog.close();
  };
  return (
    <AppDeleteDialog
      title={l10n.confirmDeleteChat}
      deleteText={l10n.tryDelete}
      onDelete={onDelete}
      content={
        <>
          <p>{l10n.deleteChatExplanation}</p>
          {[l10n.deleteChatContent1, l10n.deleteChatContent2].map((line) => (
            <p key={line} className={styles.loss}>
              {line}
            </p>
          ))}
        </>
      }
    />
  );
}
