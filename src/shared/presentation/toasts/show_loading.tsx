import type { BuildContext } from '@/router';
import { AppToast } from './app_toast';

/** Tells what the user is waiting for, until it is closed. The screen can be used meanwhile. */
export function showLoading(context: BuildContext, message: string): { close(): void } {
  return context.overlay.insert(() => (
    <AppToast message={message} type="loading" position="middle" />
  ));
}
