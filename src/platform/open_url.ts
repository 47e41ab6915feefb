import { inShell } from './shell';

/**
 * Opens an address outside the client and tells whether that worked. Addresses come from the service
 * and from other people, so only web pages are opened, never scripts or another application's links.
 */
export async function openUrl(address: string): Promise<boolean> {
  if (!isWebPage(address)) return false;
  // The shell hands the address to the phone's browser and has no window to answer with.
  if (inShell()) {
    window.open(address, '_blank', 'noopener');
    return true;
  }
  // With `noopener` a blocked window could not be told from an opened one, so the tie is cut here.
  const opened = window.open(address, '_blank');
  if (!opened) return false;
  opened.opener = null;
  return true;
}

/**
 * As `openUrl`, for what was asked for outside the client. Browsers open a window only after a tap
 * in the page: without one, the address takes the client's place until the user comes back.
 */
export async function openUrlWithoutTap(address: string): Promise<boolean> {
  if (await openUrl(address)) return true;
  if (!isWebPage(address)) return false;
  location.assign(address);
  return true;
}

/** For addresses from the settings, which alone may be links into another application. */
export async function openConfiguredUrl(address: string): Promise<boolean> {
  if (isWebPage(address)) return openUrl(address);
  // The device hands such an address to its application, and the client stays where it is.
  location.assign(address);
  return true;
}

function isWebPage(address: string): boolean {
  return /^https?:\/\//i.test(address);
}
