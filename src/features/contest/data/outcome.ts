import type { Result } from '@/shared/domain/result';

/**
 * Names the answer to a request that changes a contest. The service gives its reason as an English
 * sentence somewhere in the body; the first of `reasons` that is found decides.
 */
export function outcomeOf<Refusal extends string>(
  answer: Result<unknown>,
  reasons: readonly (readonly [Refusal, sentence: string])[],
): 'accepted' | Refusal | 'failed' {
  if (answer.ok) return 'accepted';
  const text = String(answer.error.exception);
  return reasons.find(([, sentence]) => text.includes(sentence))?.[0] ?? 'failed';
}
