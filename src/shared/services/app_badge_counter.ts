import type { PushMessage } from '@/platform/cloud/push';
import { showIconBadge } from '@/platform/icon_badge';
import type { Preferences } from '@/platform/preferences';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { notificationTypeFrom } from '@/shared/model/notification_type';
import { provider } from '@/state';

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

/** As stored now: whoever changes the count invalidates this for the screen to follow. */
export const appNotificationBadgeCountProvider = provider(
  (ref) => ref.watch(preferenceProvider).getInt(appCount) ?? 0,
  { name: 'appNotificationBadgeCountProvider' },
);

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
