import { onEveryRequest, type RequestListener } from './launch_fragment';
import type { Unsubscribe } from './listeners';
import { inShell, listenToPlugin, shellApp } from './shell';

/** Reports each link, starting with the one that opened the client. */
export function onLink(listener: RequestListener): Unsubscribe {
  if (!inShell()) return onEveryRequest('link', listener);
  return listenToPlugin<{ url: string }>(shellApp, 'appUrlOpen', ({ url }) => listener(url));
}
