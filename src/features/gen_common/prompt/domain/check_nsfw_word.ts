import type { Ref } from '@/state';
import { nsfwCheckRepositoryProvider } from '../data/nsfw_check';
import type { NsfwCheckResult, SensitivityLevel } from './nsfw_check_result';

/** Checks a text for sensitive words. Throws if the service can't check it. */
export async function checkNSFWWord(
  ref: Ref,
  text: string,
  level: SensitivityLevel,
): Promise<NsfwCheckResult> {
  const result = await ref.read(nsfwCheckRepositoryProvider).nsfwCheck(text, level);
  if (!result.ok) throw result.error;
  return result.value;
}
