import { valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { nsfwCheckRepositoryProvider } from '../data/nsfw_check';
import type { NsfwCheckResult, SensitivityLevel } from './nsfw_check_result';

/** Checks a text for sensitive words. Throws if the service can't check it. */
export async function checkNSFWWord(
  ref: Ref,
  text: string,
  level: SensitivityLevel,
): Promise<NsfwCheckResult> {
  return valueOrThrow(await ref.read(nsfwCheckRepositoryProvider).nsfwCheck(text, level));
}
