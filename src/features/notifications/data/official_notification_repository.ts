import type { Preferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { type Result, resultOf } from '@/shared/domain/result';
import { countedIn } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { OfficialNotification } from '../domain/official_notification';
import { saveLatestOfficialNotificationId } from './official_notification_ids';
import { readOfficialNotification } from './official_notification_response';

class OfficialNotificationRepository {
  constructor(
    private readonly client: AppHttpClient,
    private readonly preferences: Preferences,
  ) {}

  /** Newest first. Also marks the newest one as seen. */
  getOfficialNotifications(): Promise<Result<readonly OfficialNotification[]>> {
    return resultOf(async () => {
      const answer = await this.client.get('notification/official/');
      const notifications = countedIn(answer, readOfficialNotification);
      const [newest] = notifications;
      if (newest) void saveLatestOfficialNotificationId(this.preferences, newest.id);
      return notifications;
    });
  }
}

export const officialNotificationRepositoryProvider = provider(
  (ref) =>
    new OfficialNotificationRepository(
      ref.watch(appHttpClientProvider),
      ref.watch(preferenceProvider),
    ),
  { name: 'officialNotificationRepositoryProvider' },
);
