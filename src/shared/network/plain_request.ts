import { apiHostProvider } from '@/shared/config/hosts';
import type { Ref } from '@/state';
import type { HttpAnswer } from './http_answer';
import { whileSamePerson } from './same_person';
import { type HttpRequest, send } from './send';
import { accessTokenProvider, getToken } from './session';

export interface PlainRequest extends Omit<HttpRequest, 'access'> {
  /** With a leading slash. */
  readonly path: string;
  /** A host other than the backend's own. */
  readonly host?: string;
  /** False sends no token: before a log-in, and to hosts that must not see it. */
  readonly hasSession?: boolean;
}

export interface PlainAnswer extends HttpAnswer {
  /** The token that the request was sent with. */
  readonly access: string | undefined;
}

/** A request that is sent once and never renews the session. Its caller handles every status. */
export async function plainRequest(
  ref: Ref,
  { path, host = ref.read(apiHostProvider), hasSession = true, ...request }: PlainRequest,
): Promise<PlainAnswer> {
  if (!hasSession) return { ...(await send(host + path, request)), access: undefined };
  const step = whileSamePerson(ref);
  await step(getToken(ref));
  const access = ref.read(accessTokenProvider);
  return { ...(await step(send(host + path, { ...request, access }))), access };
}
