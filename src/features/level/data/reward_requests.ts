/*
 * Loads the catalogue of level rewards and claims a single reward. A claim goes through
 * `makeOnce`, together with a check that asks the service for the level again to learn whether the
 * reward has been granted.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { countedIn, integerAt, type JsonMap } from '@/shared/model/json';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import { makeOnce, makesTrue } from '@/shared/network/make_once';
import type { Ref } from '@/state';
import type { LevelReward } from '../domain/level_reward';
import { requestLevel } from './level_request';

export function requestRewardCatalog(ref: Ref): Promise<Result<readonly LevelReward[]>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/reward/get/',
    errorType: 'getRewardCatalogError',
    read: whenOk((answer) => readCatalog(jsonOf(answer))),
  });
}

export function requestRewardGrant(ref: Ref, level: number): Promise<Result<true>> {
  const isGranted = async () => {
    // A failed level request throws here, so that it doesn't pass for "not granted".
    const { acquired = 0 } = valueOrThrow(await requestLevel(ref));
    // Rewards are claimed in order, so a last claimed level of 5 also covers level 4.
    return acquired >= level;
  };
  // The key holds the level, which keeps claims for different levels apart.
  return makeOnce<true, boolean>(ref, {
    key: `level ${level}`,
    send: () =>
      directRequest(ref, {
        method: 'POST',
        path: '/reward/grant/',
        form: { level: String(level) },
        errorType: 'earnRewardError',
        read: whenOk(() => true as const),
      }),
    ...makesTrue(isGranted, success(true)),
  });
}

function readCatalog(json: JsonMap): readonly LevelReward[] {
  // A reward without a diamond count gets an empty text.
  return countedIn(json, (reward) => ({
    level: integerAt(reward, 'level'),
    diamonds: String(reward.diamond ?? ''),
  }));
}
