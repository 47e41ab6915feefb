import { AppException } from '@/shared/domain/app_exception';
import type { JsonMap } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { type HttpAnswer, jsonOf } from '@/shared/network/http_answer';
import { NetworkException } from '@/shared/network/network_exception';
import { plainRequest } from '@/shared/network/plain_request';
import type { Ref } from '@/state';

/**
 * A GET, or a POST if there is a body, to a path that is open to guests. With the tokens of an
 * expired session the service refuses even such a path, so it is then requested without them.
 */
export async function guestRequest(ref: Ref, path: string, json?: JsonMap): Promise<JsonMap> {
  const client = ref.read(appHttpClientProvider);
  try {
    return await (json ? client.post(path, { requestBody: json }) : client.get(path));
  } catch (error) {
    if (!(error instanceof AppException && error.code === 'unAuthenticated')) throw error;
    const method = json ? 'POST' : 'GET';
    return acceptedJson(
      await plainRequest(ref, { method, path: `/${path}`, json, hasSession: false }),
    );
  }
}

/** The service also sends refusals as JSON objects. */
export function acceptedJson(answer: HttpAnswer): JsonMap {
  if (answer.statusCode >= 200 && answer.statusCode <= 299) return jsonOf(answer);
  throw new NetworkException(answer.body, answer.statusCode);
}
