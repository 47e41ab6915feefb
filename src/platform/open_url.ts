import { inShell } from './shell';

/**
 * Opens a web page outside the client. Addresses come from the service and from other people: false
 * for scripts and links into other applications, which are not opened.
 *
 * Safari opens a window only in the very moment of a tap, and browsers in other apps never do. The
 * page then replaces the client until its user goes back, if `mayReplace` agrees.
 */
export async function openUrl(address: string, mayReplace: Consent): Promise<boolean> {
  if (!isWebPage(address)) return false;
  if (openWindow(address) || !(await mayReplace())) return true;
  // The user may have agreed by a tap, which lets Safari open the window.
  if (!openWindow(address)) location.assign(address);
  return true;
}

type Consent = () => boolean | Promise<boolean>;

/** For addresses from the settings, the only ones that may open another application. */
export async function openConfiguredUrl(address: string, mayReplace: Consent): Promise<boolean> {
  if (isWebPage(address)) return openUrl(address, mayReplace);
  // The device opens the application, and the client stays where it is.
  location.assign(address);
  return true;
}

function openWindow(address: string): boolean {
  // The shell passes the address to the phone's browser, and `open` returns no window.
  if (inShell()) {
    window.open(address, '_blank', 'noopener');
    return true;
  }
  // With `noopener`, `open` returns null even when it succeeds, so `opener` is cleared here.
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened !== null;
}

function isWebPage(address: string): boolean {
  return /^https?:\/\//i.test(address);
}
