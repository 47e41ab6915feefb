/*
 * Stores a score for each person and derives the level from it on demand, so the two can't
 * disagree. The last rewarded level is kept separately, since rewards are collected later than
 * levels are reached. People without a record have score 0, which is level 1.
 */
import { seededLevels } from '../seed/leagues';
import { seededProgress } from '../seed/missions';
import { seededUser } from './users';
import { area } from './world';

/** The maximum number of free tickets, by the level from which it applies. */
const TICKET_LIMITS = [
  [80, 8],
  [60, 7],
  [40, 6],
  [20, 5],
  [5, 4],
  [0, 3],
] as const;

/** Experience points, and the levels that they lead to. */
class Levels {
  private readonly scores = new Map<number, number>();
  private readonly rewarded = new Map<number, number>();

  score(userId: number): number {
    return this.scores.get(userId) ?? 0;
  }

  setScore(userId: number, score: number): void {
    this.scores.set(userId, score);
  }

  earn(userId: number, points: number): void {
    this.scores.set(userId, this.score(userId) + points);
  }

  /** The last level whose reward was received. */
  rewardedLevel(userId: number): number {
    return this.rewarded.get(userId) ?? 0;
  }

  setRewardedLevel(userId: number, level: number): void {
    this.rewarded.set(userId, level);
  }

  /** The integer part is the level, the fraction the progress to the next one. */
  level(userId: number): number {
    const score = this.score(userId);
    let level = 1;
    // Levels 2, 3 and 4 start at 20, 60 and 120 points. A score of 30 stops at level 2 with a
    // share of 10 / 40, which gives 2.25.
    while (score >= neededFor(level + 1)) level += 1;
    const share = (score - neededFor(level)) / (neededFor(level + 1) - neededFor(level));
    // The cap keeps rounding from showing the next level too early: at 1319 points, 219 / 220
    // would round to 1 and turn level 11 into 12.
    return level + Math.min(0.99, Math.round(share * 100) / 100);
  }

  check(userId: number) {
    const level = this.level(userId);
    return {
      level,
      old_level: this.rewardedLevel(userId),
      score: this.score(userId),
      necessary_previous_score: neededFor(Math.floor(level)),
      necessary_next_score: neededFor(Math.floor(level) + 1),
    };
  }

  ticketLimit(userId: number): number {
    const level = this.level(userId);
    // The limits are sorted from the highest level down, so the first match is the right one:
    // level 25.5 passes 80, 60 and 40 by and gets 5 at 20.
    return TICKET_LIMITS.find(([from]) => level >= from)?.[1] ?? 3;
  }
}

function neededFor(level: number): number {
  // Going from one level to the next takes 20 points times the current level.
  return 10 * level * (level - 1);
}

export const levels = area((world) => {
  const all = new Levels();
  for (const { username, score, rewardedLevel } of seededProgress) {
    const user = seededUser(world, username);
    all.setScore(user.id, score);
    all.setRewardedLevel(user.id, rewardedLevel);
  }
  // Runs after the seeded progress and replaces it for anyone in both lists. The score is set to
  // the exact start of the level, with its reward counted as received.
  for (const [username, level] of Object.entries(seededLevels)) {
    const { id } = seededUser(world, username);
    all.setScore(id, neededFor(level));
    all.setRewardedLevel(id, level);
  }
  return all;
});
