import { registerPlugin } from '@capacitor/core';
import { onEveryRequest, type RequestListener } from './launch_fragment';
import type { Unsubscribe } from './listeners';
import { inShell, type ListenablePlugin, listenToPlugin } from './shell';

export interface QuickAction {
  readonly type: string;
  readonly localizedTitle: string;
}

interface AppShortcutsPlugin extends ListenablePlugin {
  set(options: { shortcuts: readonly { id: string; title: string }[] }): Promise<void>;
}

const shellShortcuts = registerPlugin<AppShortcutsPlugin>('AppShortcuts');

/** In a browser, icon shortcuts come from the manifest only. */
export async function setQuickActions(actions: readonly QuickAction[]): Promise<void> {
  if (!inShell()) return;
  const shortcuts = actions.map(({ type, localizedTitle }) => ({
    id: type,
    title: localizedTitle,
  }));
  await shellShortcuts.set({ shortcuts });
}

/** Reports the type of each chosen shortcut, starting with the one that opened the client. */
export function onQuickAction(listener: RequestListener): Unsubscribe {
  if (!inShell()) return onEveryRequest('quick', listener);
  return listenToPlugin<{ shortcutId: string }>(shellShortcuts, 'click', ({ shortcutId }) =>
    listener(shortcutId),
  );
}
