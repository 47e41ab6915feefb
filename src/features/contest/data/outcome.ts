import { type Result, success } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { type Refusals, refusalIn } from '@/shared/network/refusal';

/** The answer to a request that changes a contest. A refusal that the backend explains is one, too. */
export async function decisionOn<Refusal extends string>(
  request: Promise<Result<unknown>>,
  refusals: Refusals<Refusal>,
): Promise<Result<'accepted' | Refusal>> {
  const answer = await request;
  if (answer.ok) return success('accepted');
  const refusal = refusalIn(answer.error, refusals);
  return refusal === undefined ? answer : success(refusal);
}

/** Names the outcome. If there is no decision, `isDone` reads whether the change was made. */
export async function outcomeOf<Refusal extends string>(
  request: Promise<Result<unknown>>,
  refusals: Refusals<Refusal>,
  isDone: () => Promise<boolean>,
): Promise<'accepted' | Refusal | 'failed'> {
  const decision = await orReadAgain<'accepted' | Refusal>(
    decisionOn(request, refusals),
    async () => ((await isDone().catch(() => false)) ? success('accepted') : undefined),
  );
  return decision.ok ? decision.value : 'failed';
}
