import { apiHostProvider } from '@/shared/config/hosts';
import { type JsonMap, jsonMap, textAt } from '@/shared/model/json';
import { formBody, type HttpAnswer, send } from '@/shared/network/http_answer';
import type { Ref } from '@/state';

/** What is asked before there is a session: no token is sent, and each caller reads the status. */
export function postForm(ref: Ref, path: string, form: JsonMap): Promise<HttpAnswer> {
  return send(ref.read(apiHostProvider) + path, { method: 'POST', body: formBody(form) });
}

export function requestToken(ref: Ref, email: string, password: string): Promise<HttpAnswer> {
  return postForm(ref, '/api/token/', { email, password });
}

export interface TokenPair {
  readonly refresh: string;
  readonly access: string;
}

export function readTokenPair({ body }: HttpAnswer): TokenPair {
  const json = readSecret(body);
  return { refresh: textAt(json, 'refresh'), access: textAt(json, 'access') };
}

/** Like `JSON.parse`, whose own message would quote the text, and with it perhaps a token. */
export function readSecret(body: string): JsonMap {
  try {
    return jsonMap(JSON.parse(body));
  } catch {
    throw new TypeError('The answer to a sign-in is no JSON object');
  }
}
