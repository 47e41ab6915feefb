import { Capacitor } from '@capacitor/core';
import { version } from '../../package.json';
import { inShell, shellApp } from './shell';

export type DevicePlatform = 'web' | 'android' | 'ios';

export function devicePlatform(): DevicePlatform {
  return Capacitor.getPlatform() as DevicePlatform;
}

/** The installed version: in the shell the one that the store shows, which has its own counting. */
export async function appVersion(): Promise<string> {
  return inShell() ? (await shellApp.getInfo()).version : version;
}
