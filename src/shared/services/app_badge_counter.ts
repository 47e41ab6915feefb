import { onResume } from '@/platform/app_life';
import type { PushMessage } from '@/platform/cloud/push';
import { showIconBadge } from '@/platform/icon_badge';
import type { Preferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { notificationTypeFrom } from '@/shared/model/notification_type';
import { provider, type Ref } from '@/state';

const appCount = 'app_notification_badge_count';
const chatCount = 'chat_notification_badge_count';

type CountKey = typeof appCount | typeof chatCount;

/** Counts unread push messages and shows the sum on the application's icon. */
export class AppBadgeCounter {
  constructor(private readonly preferences: Preferences) {}

  addAppNotificationBadge(): Promise<void> {
    return this.#change(appCount, (count) => count + 1);
  }

  addChatNotificationBadge(): Promise<void> {
    return this.#change(chatCount, (count) => count + 1);
  }

  clearAppNotificationBadge(): Promise<void> {
    return this.#change(appCount, () => 0);
  }

  clearChatNotificationBadge(): Promise<void> {
    return this.#change(chatCount, () => 0);
  }

  async #change(key: CountKey, next: (count: number) => number): Promise<void> {
    // No `await` between the read and the write, or a concurrent change would be lost.
    const stored = this.preferences.set(key, next(this.#count(key)));
    await Promise.all([stored, showIconBadge(this.#count(appCount) + this.#count(chatCount))]);
  }

  #count(key: CountKey): number {
    return this.preferences.getInt(key) ?? 0;
  }
}

export const appBadgeCounterProvider = provider(
  (ref) => new AppBadgeCounter(ref.watch(preferenceProvider)),
  { name: 'appBadgeCounterProvider' },
);

/** The count grows only in the background, so it is read again at each return to the client. */
export const appNotificationBadgeCountProvider = provider(
  (ref) => {
    ref.onDispose(onResume(() => ref.invalidateSelf()));
    return ref.watch(preferenceProvider).getInt(appCount) ?? 0;
  },
  { name: 'appNotificationBadgeCountProvider' },
);

/** Clears the count on the application's icon and on the screen. */
export function clearNotificationBadge(ref: Ref): void {
  void ref.read(appBadgeCounterProvider).clearAppNotificationBadge();
  ref.invalidate(appNotificationBadgeCountProvider);
}

/** Called at a log-in: earlier messages were meant for the previous person. */
export function clearAllBadges(ref: Ref): void {
  clearNotificationBadge(ref);
  void ref.read(appBadgeCounterProvider).clearChatNotificationBadge();
}

/** Handles a push message that arrives in the background. */
export async function countPushMessage(
  counter: AppBadgeCounter,
  { data }: PushMessage,
): Promise<void> {
  switch (notificationTypeFrom(data.type ?? '')) {
    case 'addNotification':
      return counter.addAppNotificationBadge();
    case 'replyFromCharacter':
      return counter.addChatNotificationBadge();
    case 'unknown':
      return;
  }
}
