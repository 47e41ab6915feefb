/*
 * Checks in which charset a body is decoded, given its bytes and content type, and which texts
 * `utf8Decode` leaves alone.
 */
import { expect, test } from 'vitest';
import { decodeBody, utf8Decode } from './http_answer';

const utf8 = (text: string) => new TextEncoder().encode(text);

test.each([
  ['UTF-8 without a charset', utf8('花よ'), 'application/json', '花よ'],
  // It looks like UTF-8 that was read as Latin-1, but is what its author wrote.
  ['a good text', utf8('Ã©'), 'text/plain; charset=utf-8', 'Ã©'],
  ['UTF-8 that says Latin-1', utf8('花よ'), 'text/plain; charset=ISO-8859-1', '花よ'],
  ['Latin-1', Uint8Array.of(0x63, 0x61, 0x66, 0xe9), 'text/plain; charset="iso-8859-1"', 'café'],
  ['Shift JIS', Uint8Array.of(0x89, 0xd4), 'text/plain; charset=Shift_JIS', '花'],
  ['nothing', new Uint8Array(), null, ''],
])('an answer in %s', (_, bytes, contentType, text) => {
  expect(decodeBody(bytes, contentType)).toBe(text);
});

test('a text that needs no repair stays', () => {
  // 花 lies above 0xff, so it is returned before any decoding. é is the lone byte 0xe9, an
  // incomplete UTF-8 sequence that makes the fatal decoder throw.
  expect(['花', 'é', undefined].map(utf8Decode)).toEqual(['花', 'é', '']);
});
