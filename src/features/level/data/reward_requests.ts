import { countedIn, integerAt, type JsonMap } from '@/shared/model/json';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import { orReadAgain } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import type { LevelReward } from '../domain/level_reward';
import { levelRepositoryProvider } from './level_repository';

export function requestRewardCatalog(ref: Ref): Promise<DirectOutcome<readonly LevelReward[]>> {
  return directRequest(ref, {
    method: 'GET',
    path: '/reward/get/',
    errorType: 'getRewardCatalogError',
    read: whenOk((answer) => readCatalog(jsonOf(answer))),
  });
}

export function requestRewardGrant(ref: Ref, level: number): Promise<DirectOutcome<true>> {
  const grant = directRequest(ref, {
    method: 'POST',
    path: '/reward/grant/',
    form: { level: String(level) },
    errorType: 'earnRewardError',
    read: whenOk(() => true as const),
  });
  return orReadAgain(grant, async () => {
    const known = await ref.read(levelRepositoryProvider).getLevel();
    const isGranted = known.ok && (known.value.acquired ?? 0) >= level;
    return isGranted ? { kind: 'answered', value: true } : undefined;
  });
}

function readCatalog(json: JsonMap): readonly LevelReward[] {
  return countedIn(json, (reward) => ({
    level: integerAt(reward, 'level'),
    diamonds: String(reward.diamond ?? ''),
  }));
}
