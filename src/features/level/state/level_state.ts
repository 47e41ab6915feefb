import { integerAt, numberAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { type Ref, stateProvider } from '@/state';

/** The user's level with the way to the next one as its fraction; -1 until the service has said it. */
export const levelProvider = stateProvider(() => -1, { name: 'levelProvider', keepAlive: true });

/** The last level whose reward was taken; 0 when none was. */
export const acquiredLevelProvider = stateProvider(() => 0, {
  name: 'acquiredLevelProvider',
  keepAlive: true,
});

/** Whether a whole level was gained since the last reward. */
export const rewardRemainProvider = stateProvider(() => false, {
  name: 'rewardRemainProvider',
  keepAlive: true,
});

/** The points gained inside the level, and those that the level takes. */
export const childScoreProvider = stateProvider(() => 0, {
  name: 'childScoreProvider',
  keepAlive: true,
});
export const motherScoreProvider = stateProvider(() => 0, {
  name: 'motherScoreProvider',
  keepAlive: true,
});

/** Asks for the level anew. When that fails the last known one stays. */
export async function getLevelCheck(ref: Ref): Promise<void> {
  try {
    const answer = await ref.read(appHttpClientProvider).get('level/check/');
    const level = numberAt(answer, 'level');
    const acquired = integerAt(answer, 'old_level');
    ref.notifier(rewardRemainProvider).set(acquired !== 0 && level - acquired >= 1);
    ref.notifier(levelProvider).set(level);
    ref.notifier(acquiredLevelProvider).set(acquired);
    const score = integerAt(answer, 'score');
    const start = Math.round(numberAt(answer, 'necessary_previous_score'));
    const end = Math.round(numberAt(answer, 'necessary_next_score'));
    ref.notifier(childScoreProvider).set(score - start);
    ref.notifier(motherScoreProvider).set(end - start);
  } catch {}
}
