import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface BadgePlugin {
  checkPermissions(): Promise<{ display: string }>;
  set(options: { count: number }): Promise<void>;
}

const shellBadge = registerPlugin<BadgePlugin>('Badge');

/** Shows a number on the application's icon. 0 removes it. */
export async function showIconBadge(count: number): Promise<void> {
  if (inShell()) return showShellBadge(count);
  // Undefined where the client can't be installed, so there is no icon.
  await navigator.setAppBadge?.(count);
}

async function showShellBadge(count: number): Promise<void> {
  // `set` would ask for the permission. iOS asks only once, and not before the client has said why.
  const { display } = await shellBadge.checkPermissions();
  if (display === 'granted') await shellBadge.set({ count });
}
