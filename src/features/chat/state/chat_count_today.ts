import { whenMade } from '@/shared/network/make_once';
import { provider, type Ref, stateProvider } from '@/state';
import { requestChatRefill } from '../data/chat_count_repository';
import { dailyChatLimit } from '../domain/send_rule';

/** The number of messages sent today, according to the service's last answer. */
export const chatTodayCountProvider = stateProvider(() => 0, {
  name: 'chatTodayCountProvider',
  keepAlive: true,
});

export const calculateRemainingMessageProvider = provider(
  (ref) => Math.max(0, dailyChatLimit - ref.watch(chatTodayCountProvider)),
  { name: 'calculateRemainingMessageProvider' },
);

/** Returns whether it has succeeded. */
export async function refillChatCount(ref: Ref): Promise<boolean> {
  const count = await requestChatRefill(ref);
  whenMade(count, (sentToday) => ref.notifier(chatTodayCountProvider).set(sentToday));
  return count.ok;
}
