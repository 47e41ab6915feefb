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

/** Counts what arrived by push and was not looked at yet, and shows the sum on the icon. */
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
    // Nothing may wait between the read and the write, or an overlapping change would be lost.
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

/** The count rises in the background only, so it is read again at each return from there. */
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

/** What was counted before a sign-in was meant for whoever was there then. */
export function clearAllBadges(ref: Ref): void {
  clearNotificationBadge(ref);
  void ref.read(appBadgeCounterProvider).clearChatNotificationBadge();
}

/** What a push message does while the client is in the background. */
export async function countPushMessage(
  counter: AppBadgeCounter,
  { data }: PushMessage,
): Promise<void> {
  switch (notificationTypeFrom(data.type ?? '')) {
    case 'addNotification':
      return counter.addAppNotificationBadge();
    case 'replyFromCharacter':
      return counter.addChatNotificationBadge();
  }
}
