import { type Result, success } from '@/shared/domain/result';
import { type Refusals, refusalIn } from '@/shared/network/refusal';

/** The answer to a request that changes a contest. A refusal that the backend explains is one, too. */
export type Decision<Refusal> = Result<'accepted' | Refusal>;

export async function decisionOn<Refusal extends string>(
  request: Promise<Result<unknown>>,
  refusals: Refusals<Refusal>,
): Promise<Decision<Refusal>> {
  const answer = await request;
  if (answer.ok) return success('accepted');
  const refusal = refusalIn(answer.error, refusals);
  return refusal === undefined ? answer : success(refusal);
}
