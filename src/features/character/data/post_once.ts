import { AppException } from '@/shared/domain/app_exception';
import type { HttpAnswer } from '@/shared/network/http_answer';
import { type PlainRequest, plainRequest } from '@/shared/network/plain_request';
import type { Ref } from '@/state';

type Content = Pick<PlainRequest, 'form' | 'json'>;

/** These requests don't renew the session, and only one status says that they were done. */
export async function postOnce(
  ref: Ref,
  path: string,
  content: Content = {},
  doneStatus = 200,
): Promise<HttpAnswer> {
  const answer = await plainRequest(ref, { method: 'POST', path, ...content });
  if (answer.statusCode === doneStatus) return answer;
  throw new AppException({ message: 'systemError', code: 'unknown' });
}
