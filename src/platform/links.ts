import { onRequest, takeRequest } from './launch_fragment';
import type { Unsubscribe } from './listeners';
import { inShell, listenToPlugin, shellApp } from './shell';

/**
 * The link that started the client; returned only once. In the phone's shell, the first listener of
 * `onLink` receives it instead.
 */
export async function initialLink(): Promise<string | undefined> {
  return takeRequest('link');
}

export function onLink(listener: (link: string) => void): Unsubscribe {
  if (!inShell()) return onRequest('link', listener);
  return listenToPlugin<{ url: string }>(shellApp, 'appUrlOpen', ({ url }) => listener(url));
}
