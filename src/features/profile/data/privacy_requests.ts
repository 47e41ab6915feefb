import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { PrivacySettings } from '../domain/privacy_settings';

const path = 'user/privacy/';

export function requestPrivacySettings(ref: Ref): Promise<Result<PrivacySettings>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    const answer = await client.get(path);
    return {
      isPrivate: flagAt(answer, 'is_private'),
      contentFilter: textAt(answer, 'content_filter'),
      commentPrivacy: textAt(answer, 'comment_privacy'),
      mentionPrivacy: textAt(answer, 'mention_privacy'),
    };
  });
}

/** Settings that the change leaves out keep their value. */
export function requestPrivacyChange(
  ref: Ref,
  change: Partial<PrivacySettings>,
): Promise<Result<void>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    await client.patch(path, {
      is_private: change.isPrivate,
      content_filter: change.contentFilter,
      comment_privacy: change.commentPrivacy,
      mention_privacy: change.mentionPrivacy,
    });
  });
}
