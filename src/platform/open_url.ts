import { inShell } from './shell';

/**
 * Opens an address outside the client and tells whether that worked. Addresses come from the service
 * and from other people, so only web pages are opened, never scripts or another application's links.
 */
export async function openUrl(address: string): Promise<boolean> {
  if (!/^https?:\/\//i.test(address)) return false;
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
