import { type JsonMap, jsonMap } from '@/shared/model/json';
import { NetworkException } from './network_exception';

export interface HttpAnswer {
  readonly statusCode: number;
  readonly body: string;
}

/** For a request that only one status says was done, whatever else is in the answer. */
export function expectStatus(answer: HttpAnswer, statusCode = 200): HttpAnswer {
  if (answer.statusCode === statusCode) return answer;
  throw new NetworkException(answer.body, answer.statusCode);
}

/** The answer's JSON object. The parser's own error would quote the text, which may hold a token. */
export function jsonOf({ body }: HttpAnswer): JsonMap {
  try {
    return jsonMap(JSON.parse(body));
  } catch {
    throw new TypeError('The answer is no JSON object');
  }
}

/** Reads a text in the charset that the answer declares, else as UTF-8. */
export function decodeBody(bytes: Uint8Array, contentType: string | null): string {
  const charset = /charset\s*=\s*"?([^\s;"]+)/i.exec(contentType ?? '')?.[1] ?? 'utf-8';
  // The backend has answers that say Latin-1 and are UTF-8.
  if (/^(iso-?8859-1|latin-?1|us-ascii)$/i.test(charset)) {
    return utf8Decode(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  }
  return new TextDecoder(charset).decode(bytes);
}

/**
 * Repairs a UTF-8 text that was read as Latin-1, one character for each byte. Only for texts read
 * that way: a good text can look as if it needed a repair.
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
