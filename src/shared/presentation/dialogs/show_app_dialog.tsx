import type { ReactNode } from 'react';
import { type BuildContext, type ModalHandle, type ModalOptions, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';

export type AppDialogOptions = Pick<
  ModalOptions,
  'asksToLeave' | 'barrierColor' | 'barrierDismissible' | 'backCloses'
>;

type Builder = (dialog: BuildContext) => ReactNode;

/**
 * Opens a dialog above everything else in the screen's router, unless its user has left. The builder
 * receives the dialog's own context: `dialog.close(result)` closes this dialog, even if another one
 * was opened above it.
 */
export function showAppDialog<T = unknown>(
  context: BuildContext,
  builder: Builder,
  options: AppDialogOptions = {},
): ModalHandle<T> {
  return context.showModal<T>(() => <DialogBody builder={builder} />, options);
}

function DialogBody({ builder }: { readonly builder: Builder }) {
  // Renders again after a change of language, since the builder reads its texts from `dialog.l10n`.
  useL10n();
  return builder(useBuildContext());
}
