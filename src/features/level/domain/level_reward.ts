import type { Level } from './level';

/** The blue diamonds that a level brings. */
export interface LevelReward {
  readonly level: number;
  /** As the service formats it. */
  readonly diamonds: string;
}

/** `waiting`: the level is reached, but an earlier reward has to be claimed first. */
export type RewardState = 'taken' | 'next' | 'waiting' | 'locked';

/** A reward is unlocked by any progress beyond its level. */
export function rewardState(level: number, { current, acquired }: Level): RewardState {
  if (level <= acquired) return 'taken';
  if (current <= level) return 'locked';
  return level === acquired + 1 ? 'next' : 'waiting';
}

/** The catalogue, starting at the last claimed reward; the earlier ones are moved to its end. */
export function fromLastTaken<T>(catalog: readonly T[], acquired: number): readonly T[] {
  const first = (catalog.length + acquired - 1) % catalog.length;
  return [...catalog.slice(first), ...catalog.slice(0, first)];
}
