import { type Result, resultOf } from '@/shared/domain/result';
import { documentsProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** Uses the field names of an appeal, as the same people read both. */
export function storeFeedback(ref: Ref, username: string, text: string): Promise<Result<string>> {
  return resultOf(() => ref.read(documentsProvider).add('Feedback', { 内容: text, ID: username }));
}
