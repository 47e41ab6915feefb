import { inShell } from './shell';

/**
 * Opens an address outside the client and resolves with whether that worked. Addresses come from
 * the service and from other people, so only web pages are opened, never scripts or links into
 * other applications.
 */
export async function openUrl(address: string): Promise<boolean> {
  if (!isWebPage(address)) return false;
  // The shell passes the address to the phone's browser, and `open` returns no window.
  if (inShell()) {
    window.open(address, '_blank', 'noopener');
    return true;
  }
  // With `noopener`, `open` returns null even when it succeeds, so `opener` is cleared here.
  const opened = window.open(address, '_blank');
  if (!opened) return false;
  opened.opener = null;
  return true;
}

/**
 * Like `openUrl`, for requests from outside the client. Browsers open a window only after a tap in
 * the page. Without one, the address replaces the client until the user goes back.
 */
export async function openUrlWithoutTap(address: string): Promise<boolean> {
  if (await openUrl(address)) return true;
  if (!isWebPage(address)) return false;
  location.assign(address);
  return true;
}

/** For addresses from the settings, the only ones that may open another application. */
export async function openConfiguredUrl(address: string): Promise<boolean> {
  if (isWebPage(address)) return openUrl(address);
  // The device opens the application, and the client stays where it is.
  location.assign(address);
  return true;
}

function isWebPage(address: string): boolean {
  return /^https?:\/\//i.test(address);
}
