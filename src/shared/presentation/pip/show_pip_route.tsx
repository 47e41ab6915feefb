import { type AppRoute, AppRouter, type BuildContext } from '@/router';
import { OverlayRootRoute } from '@/router/routes';
import { scaleFactor } from '@/shared/themes/scale';
import { personalSignalProvider, type Ref } from '@/state';
import { mayResetEdit } from '../dialogs/edit_reset_alert_dialog';
import { AppPIPView } from './app_pip_view';
import type { Size } from './corners';
import {
  currentPIPViewKey,
  isFloatingPIPViewProvider,
  showingOverlayEntryProvider,
} from './pip_state';

interface PIPOptions {
  readonly initialFloatingWidth?: number;
  readonly initialFloatingHeight?: number;
}

/**
 * Opens a route in a small floating window above the client, and closes the page that called it. A
 * call from a page in the window only shrinks the window. So does one from a page that shows the
 * same, as told by `key`.
 */
export async function showPIPRoute(
  context: BuildContext,
  ref: Ref,
  route: AppRoute,
  key: string,
  { initialFloatingWidth, initialFloatingHeight }: PIPOptions = {},
): Promise<void> {
  const { app } = context.router;
  const isInWindow = app.host !== undefined;
  const isShown = isInWindow || key === ref.read(currentPIPViewKey);
  const losesEdits =
    (!isInWindow && context.form.isTouched) || (!isShown && app.windowHasTouchedForm);
  if (losesEdits && !(await mayResetEdit(context))) return;
  if (!context.mounted) return;
  if (isShown) {
    ref.notifier(currentPIPViewKey).set(key);
    ref.notifier(isFloatingPIPViewProvider).set(true);
    if (!isInWindow) context.close();
    return;
  }
  ref.read(showingOverlayEntryProvider)?.close();
  ref.notifier(currentPIPViewKey).set(key);
  const scale = scaleFactor(context.size);
  await openWindow(context, ref, route, {
    width: initialFloatingWidth ?? 132 * scale,
    height: initialFloatingHeight ?? 152 * scale,
  });
}

async function openWindow(
  context: BuildContext,
  ref: Ref,
  route: AppRoute,
  size: Size,
): Promise<void> {
  const personal = ref.read(personalSignalProvider);
  const { client } = context.router.app;
  const hosted = new AppRouter(client.table, client.ref, client);
  // The window replaces the page only once it can show the same.
  await hosted.start([OverlayRootRoute, route]);
  if (personal.aborted) return;

  const isExpanded = () => !ref.read(isFloatingPIPViewProvider);
  const layer = client.overlay.insert(() => <AppPIPView router={hosted} size={size} />, {
    onBack: () => isExpanded() && hosted.back(),
    backSteps: () => (isExpanded() ? hosted.backSteps : 0),
  });
  // This also closes its pages: `context.mounted` is then false for their pending work.
  const close = () => hosted.root.popToRoot(() => false);
  const end = () => {
    for (const stop of stops) stop();
    layer.close();
    ref.notifier(showingOverlayEntryProvider).set(undefined);
    ref.notifier(currentPIPViewKey).set(undefined);
  };
  const stops = [
    hosted.subscribe(() => client.changed()),
    ref.listen(isFloatingPIPViewProvider, () => client.changed()),
    () => personal.removeEventListener('abort', close),
    // Going back to the page below the hosted one closes the window.
    hosted.root.subscribe(() => {
      if (hosted.hasClosed) end();
    }),
  ];
  personal.addEventListener('abort', close);
  ref.notifier(showingOverlayEntryProvider).set({ close });
  ref.notifier(isFloatingPIPViewProvider).set(true);
  context.close();
}
