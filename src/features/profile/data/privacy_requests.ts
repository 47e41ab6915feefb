import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, memberAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { Ref } from '@/state';
import type { PrivacySettings } from '../domain/privacy_settings';

const path = 'user/privacy/';
const filters = { SAFETY_ONLY: 'SAFETY_ONLY', ALL: 'ALL' } as const;
const audiences = {
  PUBLIC: 'PUBLIC',
  FOLLOWING_ONLY: 'FOLLOWING_ONLY',
  PRIVATE: 'PRIVATE',
} as const;

export function requestPrivacySettings(ref: Ref): Promise<Result<PrivacySettings>> {
  const client = ref.read(appHttpClientProvider);
  return resultOf(async () => {
    const answer = await client.get(path);
    return {
      isPrivate: flagAt(answer, 'is_private'),
      contentFilter: memberAt(answer, 'content_filter', filters),
      commentPrivacy: memberAt(answer, 'comment_privacy', audiences),
      mentionPrivacy: memberAt(answer, 'mention_privacy', audiences),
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
