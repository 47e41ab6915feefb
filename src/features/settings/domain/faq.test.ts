/*
 * Checks that readFaq drops faulty entries and returns an empty list for text that isn't a JSON
 * array.
 */
import { expect, test } from 'vitest';
import { readFaq } from './faq';

const good = { question: 'Why?', answer: 'Because.' };

test.each([
  ['', []],
  ['{}', []],
  [JSON.stringify([null, { question: 'Why not?' }, good]), [good]],
])('only complete entries are read from %j', (text, entries) => {
  expect(readFaq(text)).toEqual(entries);
});
