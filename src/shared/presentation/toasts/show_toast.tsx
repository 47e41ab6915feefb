import type { BuildContext } from '@/router';
import type { Ref } from '@/state';
import { AppToast, type ToastPlacement, type ToastType } from './app_toast';

interface ToastOptions extends ToastPlacement {
  readonly type?: ToastType;
}

const shownFor = 3000;

/** Shows a short message that needs no answer. It disappears by itself. */
export function showToast(
  context: BuildContext,
  _ref: Ref,
  message: string,
  { type = 'success', ...placement }: ToastOptions = {},
): void {
  const toast = context.overlay.insert(() => (
    <AppToast message={message} type={type} {...placement} />
  ));
  setTimeout(() => toast.close(), shownFor);
}
