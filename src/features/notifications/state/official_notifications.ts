/*
 * Fetches the official announcements. The repository is watched, so a new one causes a new fetch,
 * and a failed answer becomes the provider's error.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { officialNotificationRepositoryProvider } from '../data/official_notification_repository';

export const officialNotificationsProvider = asyncProvider(
  async (ref) => {
    const repository = ref.watch(officialNotificationRepositoryProvider);
    return valueOrThrow(await repository.getOfficialNotifications());
  },
  { name: 'officialNotificationsProvider' },
);
