import { appNotificationBadgeCountProvider } from '@/shared/services/app_badge_counter';
import { provider } from '@/state';
import { newOfficialNotificationProvider } from './new_official_notification';

/** What the bell and its tab show. An announcement counts only where nothing else waits. */
export const unreadNotificationCountProvider = provider(
  (ref) =>
    Math.max(
      ref.watch(appNotificationBadgeCountProvider),
      ref.watch(newOfficialNotificationProvider) ? 1 : 0,
    ),
  { name: 'unreadNotificationCountProvider' },
);
