/*
 * Pays out level rewards strictly one after another. With level 5.4 and level 3 as the last one
 * rewarded, only 4 is accepted: 3 was already received, 5 is out of order and 6 has not been
 * reached.
 */
import { notFound, Refusal } from '../answers';
import { levelRewards } from '../seed/missions';
import { levels } from './levels';
import { wallet } from './wallet';
import type { World } from './world';

const REWARD_HOURS = 92;

/** Gives the reward for a level, if it was reached and is the next one to receive. */
export function grantLevelReward(world: World, userId: number, level: number): void {
  const reward = levelRewards.find((reward) => reward.level === level);
  if (!reward) throw notFound();
  const next = levels(world).rewardedLevel(userId) + 1;
  if (level < next) throw new Refusal(400, ['You have already received this reward.']);
  if (level > levels(world).level(userId)) {
    throw new Refusal(400, ['This level has not been reached yet.']);
  }
  if (level > next) throw new Refusal(400, ['Rewards are received in the order of their levels.']);
  // Moves the mark on which the checks above rely, so the same level is refused next time.
  levels(world).setRewardedLevel(userId, level);
  wallet(world).grant(userId, 'LEVEL_UP_BONUS', reward.diamond, REWARD_HOURS);
}
