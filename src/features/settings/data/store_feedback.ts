import { type Result, resultOf } from '@/shared/domain/result';
import { documentsProvider } from '@/shared/services/device_providers';
import type { Ref } from '@/state';

/** Its fields are named like an appeal's, since the same people read both. */
export function storeFeedback(ref: Ref, username: string, text: string): Promise<Result<string>> {
  return resultOf(() => ref.read(documentsProvider).add('Feedback', { 内容: text, ID: username }));
}
