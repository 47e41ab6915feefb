/*
 * Shows a sheet in which a collector gets another role or is removed. The choice lives in the
 * sheet's state and nothing is sent until it is saved. A new role is then sent at once, while a
 * removal first goes through a dialog. The sheet closes after either request succeeds.
 */
import { useState } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppDeleteDialog } from '@/shared/presentation/dialogs/app_delete_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import type { PostCollectionCollector } from '../../domain/post_collection';
import { deleteCoCollector, updateCoCollector } from '../../state/collectors';
import styles from './privilege_sheet.module.css';

/**
 * Removal is one more option beside the roles, so a single selection covers both. Owner is not
 * among them, so ownership can't be handed over here.
 */
type EditPrivilegeOption = 'coOwner' | 'curator' | 'delete';

interface Props {
  readonly postCollectionId: string;
  readonly collector: PostCollectionCollector;
}

/** Gives a collector another role, or removes them. */
export function showEditCoCollectorPrivilegeBottomSheet(
  context: BuildContext,
  postCollectionId: string,
  collector: PostCollectionCollector,
): void {
  const sheet = () => <EditCoCollectorPrivilegeSheet {...{ postCollectionId, collector }} />;
  const options = { label: context.l10n.titleEditPrivilege, className: styles.sheet };
  showAppBottomSheet(context, sheet, options);
}

function EditCoCollectorPrivilegeSheet({ postCollectionId, collector }: Props) {
  const { username, role } = collector;
  const sheet = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Somebody who is only invited has no role to change yet, so removal is their single option.
  const hasJoined = role === 'coOwner' || role === 'curator';
  // Starts at the current role, so saving untouched sends that role again. For role inviting it
  // starts at delete, the one tile shown, and saving leads straight to the dialog.
  const [chosen, choose] = useState<EditPrivilegeOption>(hasJoined ? role : 'delete');

  const save = () => {
    // Returns as soon as the dialog is requested, so saving doesn't wait for the answer. Past this
    // line chosen can only be coOwner or curator, which is what makes it a valid role to send.
    if (chosen === 'delete') return confirmDeletion(sheet, ref, postCollectionId, username);
    return appAsyncAction(sheet, ref, updateCoCollector(ref, postCollectionId, username, chosen), {
      successMessage: l10n.messageUpdatedCoCollectorPrivilege,
      // Closing is left to success, so that after a failure the choice is still there to try
      // again.
      onSuccess: () => sheet.close(),
    });
  };
  // The tiles compare with the same state, so choosing one deselects the others.
  const tile = (option: EditPrivilegeOption, title: string, subtitle?: string) => (
    <AppCheckListTile
      title={title}
      subtitle={subtitle}
      isSelected={chosen === option}
      onTap={() => choose(option)}
    />
  );
  return (
    <>
      <SheetHead
        title={l10n.titleEditPrivilege}
        action={<AsyncTextButton child={l10n.doSave} onPressed={save} />}
      />
      <div className={styles.options}>
        {hasJoined && tile('coOwner', l10n.coOwner, l10n.descriptionPostCollectionCoOwner)}
        {hasJoined && tile('curator', l10n.curator, l10n.descriptionPostCollectionCurator)}
        {tile('delete', l10n.buttonDeleteCollector)}
      </div>
    </>
  );
}

/**
 * Takes the sheet's context besides opening the dialog on it, because a removal has to close both.
 */
function confirmDeletion(sheet: BuildContext, ref: Ref, id: string, username: string): void {
  const { l10n } = sheet;
  // The request starts here, when the deletion is confirmed, and not when the dialog opens. It
  // runs in the dialog's context, as the dialog is on top at that time.
  const confirm = (dialog: BuildContext) =>
    appAsyncAction(dialog, ref, deleteCoCollector(ref, id, username), {
      successMessage: l10n.messageDeletedCoCollector,
      onSuccess() {
        // The dialog lies above the sheet, so it is closed first.
        dialog.close();
        sheet.close();
      },
    });
  // Leaving the dialog without confirming sends nothing, and the sheet keeps its choice.
  showAppDialog(sheet, (dialog) => (
    <AppDeleteDialog
      title={l10n.titleConfirmDeleteCollector}
      content={l10n.descriptionConfirmDeleteCollector}
      deleteText={l10n.tryDelete}
      onDelete={() => confirm(dialog)}
    />
  ));
}
