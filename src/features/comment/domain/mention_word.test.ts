/*
 * Checks which part of a text counts as the mention being typed; "|" marks the caret.
 */
import { expect, test } from 'vitest';
import { getMentionText } from './mention_word';

test.each([
  ['hello @jo|', 'jo'],
  ['@jo|hn', 'jo'],
  ['hi @|', ''],
  ['@jo hello|', 'jo hello'],
  ['@amy @jo| @zed', 'jo'],
  ['mail@jo|', undefined],
  ['line\n@jo|', undefined],
  ['|@jo', undefined],
])('the mention word of %j is %j', (typed, word) => {
  expect(getMentionText(typed.replace('|', ''), typed.indexOf('|'))).toBe(word);
});
