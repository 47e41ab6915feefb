/*
 * Checks how a text is cut into plain, hashtag and mention parts. Each case draws its parts in
 * brackets, so that one string shows both the kinds and the borders, and then joins the parts
 * again to prove that no character was lost.
 */
import { expect, test } from 'vitest';
import { AppPartialTextGroup, hashtagsList, writtenPart } from './app_partial_text';

/** The parts are written one after another, in brackets that show their kind. */
const brackets = { plain: '()', hashtag: '[]', mention: '<>' };

test.each([
  ['a #sky b', '(a )[sky]( b)'],
  ['#a#b c', '(#a#b c)'],
  ['x #a#b c', '(x #a#b)( c)'],
  ['@hana!', '<hana>(!)'],
  ['mail@hana', '(mail@hana)'],
  ['#sky@hana', '[sky@hana]'],
  ['\n#sky', '(\n)[sky]'],
  ['\u3000#空 @はな', '(\u3000)[空]( @はな)'],
  ['#sky ＃sea # @', '[sky]( ＃sea # @)'],
  ['', ''],
])('%j is cut into %j', (text, expected) => {
  const parts = AppPartialTextGroup.from(text);
  // The two brackets are split into an array and joined with the part's text between them: "[]"
  // and "sky" give "[sky]".
  const drawn = parts.map((part) => [...brackets[part.kind]].join(part.text)).join('');
  expect(drawn).toBe(expected);
  expect(parts.map(writtenPart).join('')).toBe(text);
});

test('hashtags keep their order and their repeats', () => {
  expect(hashtagsList('x #a y #b #a')).toEqual(['a', 'b', 'a']);
});
