import type { ReactNode } from 'react';
import { type BuildContext, type ModalHandle, type ModalOptions, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';

export type AppDialogOptions = Pick<
  ModalOptions,
  'barrierColor' | 'barrierDismissible' | 'backCloses'
>;

type Builder = (dialog: BuildContext) => ReactNode;

/**
 * Shows a dialog above everything of the screen's router. The body gets the dialog's own context:
 * `dialog.close(result)` closes it, whatever was opened above it meanwhile.
 */
export function showAppDialog<T = unknown>(
  context: BuildContext,
  builder: Builder,
  options: AppDialogOptions = {},
): ModalHandle<T> {
  return context.overlay.showModal<T>(() => <DialogBody builder={builder} />, options);
}

function DialogBody({ builder }: { readonly builder: Builder }) {
  // Built anew in another language: a body finds its texts in `dialog.l10n`.
  useL10n();
  return builder(useBuildContext());
}
