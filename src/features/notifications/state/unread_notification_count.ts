import { appNotificationBadgeCountProvider } from '@/shared/services/app_badge_counter';
import { provider } from '@/state';
import { newOfficialNotificationProvider } from './new_official_notification';

/** The number on the bell and its tab. An announcement counts only if there is nothing else. */
export const unreadNotificationCountProvider = provider(
  (ref) =>
    Math.max(
      ref.watch(appNotificationBadgeCountProvider),
      ref.watch(newOfficialNotificationProvider) ? 1 : 0,
    ),
  { name: 'unreadNotificationCountProvider' },
);
