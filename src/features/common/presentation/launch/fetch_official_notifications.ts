import {
  getLatestOfficialNotificationId,
  getRegistrationOfficialNotificationId,
  saveRegistrationOfficialNotificationId,
} from '@/features/notifications/data/official_notification_ids';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import type { OfficialNotification } from '@/features/notifications/domain/official_notification';
import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

/**
 * Returns the newest announcement if this device hasn't fetched it before. Announcements from
 * before the installation are ignored.
 */
export async function fetchOfficialNotifications(
  ref: Ref,
): Promise<OfficialNotification | undefined> {
  const preferences = ref.read(preferenceProvider);
  const latest = getLatestOfficialNotificationId(preferences);
  const registration = getRegistrationOfficialNotificationId(preferences);
  const answer = await ref.read(officialNotificationRepositoryProvider).getOfficialNotifications();
  const newest = answer.ok ? answer.value[0] : undefined;
  if (newest === undefined) return undefined;
  if (registration === 0) {
    await saveRegistrationOfficialNotificationId(preferences, newest.id);
    return undefined;
  }
  return newest.id > latest && newest.id > registration ? newest : undefined;
}
