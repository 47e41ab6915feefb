import { apiHostProvider } from '@/shared/config/hosts';
import type { Ref } from '@/state';
import type { HttpAnswer } from './http_answer';
import { whileSamePerson } from './same_person';
import { type HttpRequest, send } from './send';
import { accessTokenProvider, getToken } from './session';

export interface PlainRequest extends Omit<HttpRequest, 'access'> {
  /** With a slash in front. */
  readonly path: string;
  /** Another host than the backend's own. */
  readonly host?: string;
  /** False before there is a session and for hosts that must not see it: no token is sent. */
  readonly hasSession?: boolean;
}

export interface PlainAnswer extends HttpAnswer {
  /** The token that the request went out with. */
  readonly access: string | undefined;
}

/** A request that is sent once and renews nothing: its caller reads every status. */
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
