import { recordFailure } from '@/shared/services/record_failure';
import { Notifier, notifierProvider, provider, type Ref } from '@/state';
import { requestLevel } from '../data/level_request';
import { hasRewardLeft, type Level, unknownLevel } from '../domain/level';

class LevelNotifier extends Notifier<Level> {
  /** The last level whose reward was granted: a check that was sent before may answer after it. */
  #granted = 0;

  override build(): Level {
    return unknownLevel;
  }

  async check(): Promise<void> {
    const level = await requestLevel(this.ref);
    if (level.ok) this.#show({ ...this.state, ...level.value });
    else recordFailure(this.ref, level.error);
  }

  /** Marks the reward as claimed at once, so that it can't be requested again. */
  noteGranted(level: number): void {
    this.#granted = level;
    this.#show(this.state);
  }

  #show(level: Level): void {
    this.state = { ...level, acquired: Math.max(level.acquired, this.#granted) };
  }
}

export const lastLevelProvider = notifierProvider(() => new LevelNotifier(), {
  name: 'lastLevelProvider',
  keepAlive: true,
});

/** The user's level, its fraction being the progress to the next one; -1 until it is loaded. */
export const levelProvider = provider((ref) => ref.watch(lastLevelProvider).current);
export const acquiredLevelProvider = provider((ref) => ref.watch(lastLevelProvider).acquired);
export const rewardRemainProvider = provider((ref) => hasRewardLeft(ref.watch(lastLevelProvider)));
export const childScoreProvider = provider((ref) => ref.watch(lastLevelProvider).childScore);
export const motherScoreProvider = provider((ref) => ref.watch(lastLevelProvider).motherScore);

/** Refetches the level. After a failure the last known one stays, and the user isn't told. */
export function getLevelCheck(ref: Ref): Promise<void> {
  return ref.notifier(lastLevelProvider).check();
}
