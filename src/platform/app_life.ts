import type { Unsubscribe } from './listeners';
import { inShell, listenToPlugin, shellApp } from './shell';

export function isInForeground(): boolean {
  return document.visibilityState === 'visible';
}

export function onResume(listener: () => void): Unsubscribe {
  if (inShell()) return listenToPlugin(shellApp, 'resume', listener);
  return onVisibility('visible', listener);
}

/** Only a "no" is certain. Node, in which the tests of state run, doesn't say. */
export function isOnline(): boolean {
  return globalThis.navigator?.onLine !== false;
}

/** The device is connected again. */
export function onReconnect(listener: () => void): Unsubscribe {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
}

/** Also the last moment at which something can be saved or sent: a hidden page may end unasked. */
export function onPause(listener: () => void): Unsubscribe {
  if (inShell()) return listenToPlugin(shellApp, 'pause', listener);
  return onVisibility('hidden', listener);
}

/**
 * The phone's hardware Back, which the shell hands over once somebody listens. A browser has none:
 * its own Back moves through the page's history.
 */
export function onBackButton(listener: () => void): Unsubscribe {
  if (!inShell()) return () => {};
  return listenToPlugin(shellApp, 'backButton', listener);
}

/** What Back does on the first page of the client in the phone's shell. */
export function leaveToHomeScreen(): void {
  if (inShell()) void shellApp.minimizeApp();
}

function onVisibility(state: DocumentVisibilityState, listener: () => void): Unsubscribe {
  const check = () => {
    if (document.visibilityState === state) listener();
  };
  document.addEventListener('visibilitychange', check);
  return () => document.removeEventListener('visibilitychange', check);
}
