import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface BadgePlugin {
  set(options: { count: number }): Promise<void>;
}

const shellBadge = registerPlugin<BadgePlugin>('Badge');

/** Shows a number on the application's icon. 0 removes it. */
export async function showIconBadge(count: number): Promise<void> {
  if (inShell()) return shellBadge.set({ count });
  // Undefined where the client can't be installed, so there is no icon.
  await navigator.setAppBadge?.(count);
}
