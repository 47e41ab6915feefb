import { AppException } from '@/shared/domain/app_exception';
import type { JsonMap } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { type HttpAnswer, jsonOf } from '@/shared/network/http_answer';
import { NetworkException } from '@/shared/network/network_exception';
import { plainRequest } from '@/shared/network/plain_request';
import type { Ref } from '@/state';

/**
 * Gets a path that is open to guests, or posts to it. A guest may still hold the tokens of a
 * session that is over, for which even such a path is refused: then it is asked without them.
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

/** A refusal comes as a JSON object, too. */
export function acceptedJson(answer: HttpAnswer): JsonMap {
  if (answer.statusCode >= 200 && answer.statusCode <= 299) return jsonOf(answer);
  throw new NetworkException(answer.body, answer.statusCode);
}
