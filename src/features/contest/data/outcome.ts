import { type Result, success } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { type Refusals, refusalIn } from '@/shared/network/refusal';

/**
 * Names the outcome of a request that changes a contest. After a failure without a name, `isDone`
 * reads whether the change was made all the same.
 */
export async function outcomeOf<Refusal extends string>(
  request: Promise<Result<unknown>>,
  refusals: Refusals<Refusal>,
  isDone: () => Promise<boolean>,
): Promise<'accepted' | Refusal | 'failed'> {
  const nameOf = (answer: Result<unknown>) =>
    answer.ok ? 'accepted' : (refusalIn(answer.error, refusals) ?? 'failed');
  const answer = await orReadAgain(request, async () => {
    const isNamed = nameOf(await request) !== 'failed';
    return !isNamed && (await isDone()) ? success(undefined) : undefined;
  });
  return nameOf(answer);
}
