import { Capacitor, type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import type { Unsubscribe } from './listeners';

/**
 * Whether the client runs in the phone's shell, which gives access to the system's own features.
 */
export function inShell(): boolean {
  return Capacitor.isNativePlatform();
}

/**
 * Whether the installed application contains the plugin. If it was built without the keys of its
 * cloud service, those for push messages and account sign-in are missing.
 */
export function hasPlugin(name: string): boolean {
  return Capacitor.isPluginAvailable(name);
}

export interface ListenablePlugin {
  addListener(event: string, listener: (value: never) => void): Promise<PluginListenerHandle>;
}

export function listenToPlugin<Value>(
  plugin: ListenablePlugin,
  event: string,
  listener: (value: Value) => void,
): Unsubscribe {
  const handle = plugin.addListener(event, listener);
  return () => void handle.then((held) => held.remove());
}

interface AppPlugin extends ListenablePlugin {
  getInfo(): Promise<{ version: string }>;
  minimizeApp(): Promise<void>;
}

interface FilesystemPlugin {
  writeFile(options: {
    path: string;
    data: string;
    directory: 'CACHE' | 'EXTERNAL_STORAGE';
    recursive?: boolean;
  }): Promise<{ uri: string }>;
}

export const shellApp = registerPlugin<AppPlugin>('App');
export const shellFiles = registerPlugin<FilesystemPlugin>('Filesystem');
