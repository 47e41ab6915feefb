import { devicePlatform } from './app_info';
import type { Unsubscribe } from './listeners';
import { inShell, listenToPlugin, shellApp } from './shell';

export function isInForeground(): boolean {
  return document.visibilityState === 'visible';
}

export function onResume(listener: () => void): Unsubscribe {
  if (inShell()) return listenToPlugin(shellApp, 'resume', listener);
  return onVisibility('visible', listener);
}

/** Only `false` is reliable. Node, which runs the state tests, has no `onLine`. */
export function isOnline(): boolean {
  return globalThis.navigator?.onLine !== false;
}

/** Otherwise a reload would leave the user on the browser's own error page. */
export async function canReloadPage(): Promise<boolean> {
  const page = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
  return page?.ok === true;
}

/** Calls back when the device is online again, which Node never tells. */
export function onReconnect(listener: () => void): Unsubscribe {
  globalThis.addEventListener?.('online', listener);
  return () => globalThis.removeEventListener?.('online', listener);
}

/**
 * Also the last chance to save or send something: the system may end a hidden page without notice.
 */
export function onPause(listener: () => void): Unsubscribe {
  if (inShell()) return listenToPlugin(shellApp, 'pause', listener);
  return onVisibility('hidden', listener);
}

/**
 * Android's Back and an iPhone's swipe from the edge, which the shell passes on once there is a
 * listener. In a browser, Back moves through the page's history instead.
 */
export function onBackButton(listener: () => void): Unsubscribe {
  if (!inShell()) return () => {};
  return listenToPlugin(shellApp, 'backButton', listener);
}

/** What Back does on the client's first page in Android's shell. On an iPhone, it does nothing. */
export function leaveToHomeScreen(): void {
  if (devicePlatform() === 'android') void shellApp.minimizeApp();
}

function onVisibility(state: DocumentVisibilityState, listener: () => void): Unsubscribe {
  const check = () => {
    if (document.visibilityState === state) listener();
  };
  document.addEventListener('visibilitychange', check);
  return () => document.removeEventListener('visibilitychange', check);
}
