import { type JsonMap, jsonMap } from '@/shared/model/json';
import { NetworkException } from './network_exception';

export interface HttpAnswer {
  readonly statusCode: number;
  readonly body: string;
}

/** For requests that succeed with one status only, whatever the body says. */
export function expectStatus(answer: HttpAnswer, statusCode = 200): HttpAnswer {
  if (answer.statusCode === statusCode) return answer;
  throw new NetworkException(answer.body, answer.statusCode);
}

/** For requests whose refusal tells something about the input: a server error doesn't. */
export function expectDecision(answer: HttpAnswer): HttpAnswer {
  if (answer.statusCode < 500) return answer;
  throw new NetworkException(answer.body, answer.statusCode);
}

/**
 * Parses the answer as a JSON object. The parser's own error would quote the text, tokens included.
 */
export function jsonOf({ body }: HttpAnswer): JsonMap {
  try {
    return jsonMap(JSON.parse(body));
  } catch {
    throw new TypeError('The answer is no JSON object');
  }
}

/** Decodes a body in the charset that its header declares, or as UTF-8. */
export function decodeBody(bytes: Uint8Array, contentType: string | null): string {
  const charset = /charset\s*=\s*"?([^\s;"]+)/i.exec(contentType ?? '')?.[1] ?? 'utf-8';
  // The backend declares Latin-1 for some answers that are UTF-8.
  if (/^(iso-?8859-1|latin-?1|us-ascii)$/i.test(charset)) {
    return utf8Decode(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  }
  return new TextDecoder(charset).decode(bytes);
}

/**
 * Repairs a UTF-8 text that was decoded as Latin-1. Use it only for such texts: a correct text can
 * look as if it needed the repair.
 */
export function utf8Decode(text: string | undefined): string {
  if (text === undefined) return '';
  const units = Array.from(text, (character) => character.codePointAt(0) ?? 0);
  if (units.some((unit) => unit > 0xff)) return text;
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(Uint8Array.from(units));
  } catch {
    return text;
  }
}
