import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface BadgePlugin {
  set(options: { count: number }): Promise<void>;
}

const shellBadge = registerPlugin<BadgePlugin>('Badge');

/** Shows a number on the application's icon; 0 takes it away. */
export async function showIconBadge(count: number): Promise<void> {
  if (inShell()) return shellBadge.set({ count });
  // Missing where the client can't be installed, and then there is no icon to mark.
  await navigator.setAppBadge?.(count);
}
