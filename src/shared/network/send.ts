import type { JsonMap } from '@/shared/model/json';
import { watchChange } from './changes_under_way';
import { decodeBody, type HttpAnswer } from './http_answer';

export type Method = 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface HttpRequest {
  readonly method: Method;
  /** The access token. Without one, no `Authorization` header is sent. */
  readonly access?: string;
  /** Form fields; undefined ones are left out. */
  readonly form?: JsonMap | FormData;
  readonly json?: JsonMap | null;
  readonly signal?: AbortSignal;
}

/**
 * Sends a request with a text answer, bypassing the browser's cache. `AppHttpClient`,
 * `directRequest` and `plainRequest` are built on it, and differ in how they handle a refusal.
 */
export function send(address: string, request: HttpRequest): Promise<HttpAnswer> {
  const answer = exchange(address, request);
  if (request.method !== 'GET' && request.method !== 'HEAD') watchChange(answer);
  return answer;
}

async function exchange(
  address: string,
  { method, access, form, json, signal }: HttpRequest,
): Promise<HttpAnswer> {
  const response = await fetch(address, {
    method,
    headers: {
      ...(access && { Authorization: `JWT ${access}` }),
      ...(json !== undefined && { 'Content-Type': 'application/json' }),
    },
    body: json === undefined ? form && formBody(form) : JSON.stringify(json),
    cache: 'no-store',
    signal,
  });
  const bytes = new Uint8Array(await response.arrayBuffer());
  return {
    statusCode: response.status,
    body: decodeBody(bytes, response.headers.get('content-type')),
  };
}

function formBody(fields: JsonMap | FormData): BodyInit {
  if (fields instanceof FormData) return fields;
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  return new URLSearchParams(given.map(([name, value]) => [name, String(value)]));
}
