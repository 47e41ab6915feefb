import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface NativeSettingsPlugin {
  open(options: { optionAndroid: string; optionIOS: string }): Promise<unknown>;
}

const nativeSettings = registerPlugin<NativeSettingsPlugin>('NativeSettings');

/** In a browser, permissions are managed from the address bar, which a page can't open. */
export function canOpenDeviceSettings(): boolean {
  return inShell();
}

/** Opens the client's permissions in the phone's settings. */
export async function openDeviceSettings(): Promise<void> {
  await nativeSettings.open({ optionAndroid: 'application_details', optionIOS: 'app' });
}
