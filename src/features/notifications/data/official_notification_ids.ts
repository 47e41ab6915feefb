import type { Preferences } from '@/platform/preferences';

const latestKey = 'officialNotification';
const registrationKey = 'registrationOfficialNotification';

/** The newest announcement that this device has fetched. */
export function getLatestOfficialNotificationId(preferences: Preferences): number {
  return preferences.getInt(latestKey) ?? 0;
}

export function saveLatestOfficialNotificationId(
  preferences: Preferences,
  id: number,
): Promise<void> {
  return preferences.set(latestKey, id);
}

/** The newest announcement when this device first fetched any. Nothing up to it is ever shown. */
export function getRegistrationOfficialNotificationId(preferences: Preferences): number {
  return preferences.getInt(registrationKey) ?? 0;
}

export async function saveRegistrationOfficialNotificationId(
  preferences: Preferences,
  id: number,
): Promise<void> {
  if (preferences.getInt(registrationKey) === undefined) await preferences.set(registrationKey, id);
}
