import type { BuildContext } from '@/router';
import { ErrorRoute } from '@/router/routes';
import { AuthPrefsDataSource } from '@/shared/config/auth_prefs_data_source';
import { apiHostProvider } from '@/shared/config/hosts';
import { flagAt, type JsonMap, jsonMap } from '@/shared/model/json';
import type { Ref } from '@/state';
import type { AppErrorType } from './app_error_type';
import { formBody, type HttpAnswer, send } from './http_answer';
import { accessTokenProvider, currentCredentialProvider, getToken } from './session';

export interface DirectRequest {
  readonly method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** With a slash in front. */
  readonly path: string;
  /** Another host than the backend's own. */
  readonly host?: string;
  readonly form?: JsonMap | FormData;
  /** The operation that the error screen names. */
  readonly errorType: AppErrorType;
  /** The answers that the operation deals with itself: status 200 unless told otherwise. */
  readonly accepts?: (answer: HttpAnswer) => boolean;
  /** False for what is asked before there is a session: no token is sent and none renewed. */
  readonly hasSession?: boolean;
}

/** A direct request has failed. */
export class DirectRequestException extends Error {
  override readonly name = 'DirectRequestException';

  constructor(
    readonly statusCode: number,
    readonly isSessionOver = false,
    /** Whether the error screen tells the user already. */
    readonly isShown = false,
  ) {
    super('Failed to load album');
  }
}

/**
 * A request of the older style, which opens the error screen itself when it fails.
 *
 * Gives the answer that the operation accepts, or nothing when the backend asks for a logout: then
 * the operation has not been done.
 */
export async function directRequest(
  context: BuildContext,
  ref: Ref,
  request: DirectRequest,
): Promise<HttpAnswer | undefined> {
  const { accepts = ({ statusCode }) => statusCode === 200, hasSession = true } = request;

  const fail = (statusCode: number): never => {
    const isShown = context.mounted;
    if (isShown) {
      void context.router.push(ErrorRoute({ statusCode, errorType: request.errorType }));
    }
    throw new DirectRequestException(statusCode, false, isShown);
  };

  const first = await attempt(ref, request);
  if (accepts(first)) return first;
  if (first.statusCode !== 401 || !hasSession) return fail(first.statusCode);

  const mustLogOut = await checkLogout(context, ref);
  if (mustLogOut === undefined) throw new DirectRequestException(401);
  if (mustLogOut) {
    goToLogout(context);
    return undefined;
  }

  const renewal = await ref.notifier(currentCredentialProvider).renew(first.access);
  if (renewal === 401) {
    goToLogout(context);
    throw new DirectRequestException(401, true);
  }
  if (renewal !== 200) return fail(renewal);

  const second = await attempt(ref, request);
  return accepts(second) ? second : fail(second.statusCode);
}

async function attempt(
  ref: Ref,
  { method, path, host, form, hasSession = true }: DirectRequest,
): Promise<HttpAnswer & { readonly access: string }> {
  if (hasSession) await getToken(ref);
  const access = ref.read(accessTokenProvider);
  const answer = await send(`${host ?? ref.read(apiHostProvider)}${path}`, {
    method,
    headers: hasSession ? { Authorization: `JWT ${access}` } : {},
    body: form instanceof FormData ? form : form && formBody(form),
  });
  return { ...answer, access };
}

/** Whether the backend wants this session to end; nothing when it doesn't say. */
export async function checkLogout(context: BuildContext, ref: Ref): Promise<boolean | undefined> {
  const { statusCode, body } = await send(`${ref.read(apiHostProvider)}/checklogout/`, {
    method: 'POST',
    body: formBody({ email: AuthPrefsDataSource.getEmail(ref) }),
  });
  if (statusCode === 200) return flagAt(jsonMap(JSON.parse(body)), 'need_logout');
  if (statusCode === 401) goToLogout(context);
  return undefined;
}

/** Leaves the user where they are: a later start asks them to sign in again. */
export function goToLogout({ router }: BuildContext): void {
  console.debug(`triggered logout from: ${router.top?.route.name}`);
}

/** Renews the session: 0 when it goes on, 1 when it is over, -1 when the backend doesn't say. */
export async function refreshTokenCheck(ref: Ref): Promise<0 | 1 | -1> {
  const statusCode = await ref.notifier(currentCredentialProvider).renew();
  if (statusCode === 200) return 0;
  return statusCode === 401 ? 1 : -1;
}
