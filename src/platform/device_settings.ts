import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

interface NativeSettingsPlugin {
  open(options: { optionAndroid: string; optionIOS: string }): Promise<unknown>;
}

const nativeSettings = registerPlugin<NativeSettingsPlugin>('NativeSettings');

/** A browser keeps its permissions behind its own address bar, out of a page's reach. */
export function canOpenDeviceSettings(): boolean {
  return inShell();
}

/** Opens the page of the phone's settings where the client's permissions stand. */
export async function openDeviceSettings(): Promise<void> {
  await nativeSettings.open({ optionAndroid: 'application_details', optionIOS: 'app' });
}
