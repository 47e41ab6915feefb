/*
 * Keeps the number of messages sent today and derives from it how many are left.
 */
import { whenMade } from '@/shared/network/make_once';
import { Notifier, notifierProvider, provider } from '@/state';
import { requestChatRefill } from '../data/chat_count_repository';
import { dailyChatLimit } from '../domain/send_rule';

class ChatTodayCountNotifier extends Notifier<number> {
  override build(): number {
    // Stands until the service has answered, so the full limit counts as remaining at first.
    return 0;
  }

  set(count: number): void {
    this.state = count;
  }

  /** Returns whether it has succeeded. */
  async refillChatCount(): Promise<boolean> {
    // The answer brings the new count of sent messages; on failure the old one stays.
    const count = await requestChatRefill(this.ref);
    whenMade(count, (sentToday) => this.set(sentToday));
    return count.ok;
  }
}

/** The number of messages sent today, according to the service's last answer. */
export const chatTodayCountProvider = notifierProvider(() => new ChatTodayCountNotifier(), {
  name: 'chatTodayCountProvider',
  keepAlive: true,
});

/**
 * The count may exceed the limit: with a limit of 50 and 52 sent, the result is 0 and not -2.
 */
export const calculateRemainingMessageProvider = provider(
  (ref) => Math.max(0, dailyChatLimit - ref.watch(chatTodayCountProvider)),
  { name: 'calculateRemainingMessageProvider' },
);
