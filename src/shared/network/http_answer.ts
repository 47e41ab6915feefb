import type { JsonMap } from '@/shared/model/json';

export interface HttpAnswer {
  readonly statusCode: number;
  readonly body: string;
}

/** Sends a request whose answer is text. No answer is taken from the browser's cache. */
export async function send(address: string, request: RequestInit = {}): Promise<HttpAnswer> {
  const response = await fetch(address, { cache: 'no-store', ...request });
  const bytes = new Uint8Array(await response.arrayBuffer());
  return {
    statusCode: response.status,
    body: decodeBody(bytes, response.headers.get('content-type')),
  };
}

export function formBody(fields: JsonMap): URLSearchParams {
  const given = Object.entries(fields).filter(([, value]) => value !== undefined);
  return new URLSearchParams(given.map(([name, value]) => [name, String(value)]));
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
