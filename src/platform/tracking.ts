import { registerPlugin } from '@capacitor/core';
import { devicePlatform } from './app_info';

interface TrackingPlugin {
  getStatus(): Promise<{ status: 'authorized' | 'denied' | 'restricted' | 'notDetermined' }>;
  requestPermission(): Promise<unknown>;
}

const shellTracking = registerPlugin<TrackingPlugin>('AppTrackingTransparency');

/** Only iOS asks the user whether an application may track them, and only once. */
export async function isTrackingUndecided(): Promise<boolean> {
  if (devicePlatform() !== 'ios') return false;
  return (await shellTracking.getStatus()).status === 'notDetermined';
}

/** Shows the system's question. The system stores the answer and enforces it. */
export async function requestTracking(): Promise<void> {
  await shellTracking.requestPermission();
}
