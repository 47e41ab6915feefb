import { asyncProvider } from '@/state';
import { officialNotificationRepositoryProvider } from '../data/official_notification_repository';

export const officialNotificationsProvider = asyncProvider(
  async (ref) => {
    const repository = ref.watch(officialNotificationRepositoryProvider);
    const result = await repository.getOfficialNotifications();
    if (!result.ok) throw result.error;
    return result.value;
  },
  { name: 'officialNotificationsProvider' },
);
