import type { Result } from '@/shared/domain/result';
import { type Refusals, refusalIn } from '@/shared/network/refusal';

/** Names the answer to a request that changes a contest. */
export function outcomeOf<Refusal extends string>(
  answer: Result<unknown>,
  refusals: Refusals<Refusal>,
): 'accepted' | Refusal | 'failed' {
  return answer.ok ? 'accepted' : (refusalIn(answer.error, refusals) ?? 'failed');
}
