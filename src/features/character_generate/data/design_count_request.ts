import type { Result } from '@/shared/domain/result';
import { integerAt } from '@/shared/model/json';
import { directRequest } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';

/** How many designs were confirmed today; the service may not have a count for the person. */
export function requestDesignCount(ref: Ref): Promise<Result<number | 'unknown'>> {
  return directRequest<number | 'unknown'>(ref, {
    method: 'POST',
    path: '/avatar/generate_counts',
    errorType: 'getAvatarGenerationCountsError',
    read(answer) {
      if (answer.statusCode === 200) return integerAt(jsonOf(answer), 'generate_count');
      return answer.statusCode === 404 ? 'unknown' : undefined;
    },
  });
}
