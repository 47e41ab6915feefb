/*
 * Tests the prompt code from plain text functions up to a complete request. The first tests call
 * pure functions with tables of input and result, the completion test drives CompletionSearch with
 * fake timers, and the last one sends prompts through promptForRequest to a test client whose
 * answers can be made to fail.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { BuildContext } from '@/router';
import { startTestClient } from '@/testing/test_client';
import type { AutocompleteOption } from './domain/autocomplete_option';
import { joinPrompts } from './domain/join_prompts';
import { PromptQualityValidator } from './domain/prompt_quality_validator';
import { blamedSegment, joinSegments, splitPrompt, writeBrackets } from './domain/prompt_segments';
import { PromptShuffle } from './domain/prompt_shuffle';
import { truncateText } from './domain/truncate_text';
import { completeWord, wordAtCursor } from './domain/word_completion';
import { promptForRequest } from './presentation/process_and_translate_prompt';
import { CompletionSearch } from './state/completion_search';

afterEach(() => void vi.useRealTimers());

// Each row holds a model, the typed prompt and the text sent. For model 3, [cat:1.2] becomes
// (cat)1.2, and typed parentheses are escaped because bare ones now stand for the square brackets.
test.each([
  // Models 1 and 2 support unescaped parentheses.
  [1, '[cat:1.2], (smile), （dog）', '(cat:1.2), (smile), （dog）'],
  [3, '[cat:1.2], [ dog ], [a:b:c]', '(cat)1.2, (dog), (a)b'],
  [3, '(smile)\u3000（grin）', '\\(smile\\)\\(grin\\)'],
  [3, '[cat] [dog], [cat][dog]', '(cat) (dog), (cat) (dog)'],
  [3, 'cat\ndog、cat。a,,b', 'cat, dog, a, , b'],
  [3, '2, b, 1', '2, b, 1'],
])('model %i reads %j as %j', (modelId, typed, sent) => {
  // Mapping each part to itself replaces translation. A Map also keeps the order of parts such as
  // 2, b, 1, where a plain object would put the integer keys first.
  const segments = new Map(splitPrompt(typed, modelId).map((part) => [part, part]));
  expect(writeBrackets(joinSegments(segments), modelId)).toBe(sent);
});

test('a sensitive word is shown as it was typed, where it was typed', () => {
  const segments = new Map([
    ['猫', 'cat'],
    ['赤い水着', 'Red Swim-suit'],
  ]);
  // The match ignores case and the hyphen, then leads back from the translation to the typed key.
  // A word found in no segment is returned unchanged.
  expect(blamedSegment(segments, 'swimsuit')).toBe('赤い水着');
  expect(blamedSegment(segments, 'wine')).toBe('wine');
  expect(blamedSegment(segments, '♥')).toBe('♥');
});

test('a text is never cut inside a character', () => {
  expect(truncateText('abcdef', 3)).toBe('abc');
  expect(truncateText('abc', 3)).toBe('abc');
  // The emoji takes five UTF-16 units, from index 2 to 6. A limit of 5 would split it, so it is
  // dropped whole; a limit of 7 just fits it.
  expect(truncateText('ab👩‍🎨c', 5)).toBe('ab');
  expect(truncateText('ab👩‍🎨c', 7)).toBe('ab👩‍🎨');
});

// The bar marks the cursor. A separator that already follows the word is reused, not doubled, and
// the cursor ends up behind it. In the last row the word is empty and the completion is inserted.
test.each([
  ['masterpiece, smi|', 'smi', 'masterpiece, smile, |'],
  ['smi|', 'smi', 'smile, |'],
  ['a, smi|, b', 'smi', 'a, smile, |b'],
  ['|smi, b', 'smi', 'smile, |b'],
  ['a、smi|、b', 'smi', 'a、 smile、|b'],
  ['a,|b', 'b', 'a, smile, |'],
  ['a, |', '', 'a, smile, |'],
])('completing %j looks up %j and results in %j', (before, word, after) => {
  const cursor = before.indexOf('|');
  const edited = { text: before.replace('|', ''), cursor };
  expect(wordAtCursor(edited)).toBe(word);
  const completed = completeWord(edited, 'smile');
  const { text } = completed;
  expect(`${text.slice(0, completed.cursor)}|${text.slice(completed.cursor)}`).toBe(after);
});

test('completions come after a pause, and an older answer never replaces a newer one', async () => {
  vi.useFakeTimers();
  const answers = new Map<string, (options: readonly AutocompleteOption[]) => void>();
  const shown: (readonly AutocompleteOption[])[] = [];
  const find = (word: string) =>
    new Promise<readonly AutocompleteOption[]>((resolve) => answers.set(word, resolve));
  const search = new CompletionSearch(find, (options) => shown.push(options));
  const type = (text: string) => search.start(() => ({ text, cursor: text.length }));
  const smile = [{ wordEn: 'smile', wordJa: '笑顔', frequency: 1 }];

  type('s');
  // One millisecond short of the pause, so the next keystroke cancels the lookup of s.
  await vi.advanceTimersByTimeAsync(499);
  type('sm');
  await vi.advanceTimersByTimeAsync(500);
  type('smi');
  await vi.advanceTimersByTimeAsync(500);
  expect([...answers.keys()]).toEqual(['sm', 'smi']);

  // The answers arrive in reverse. The one for sm belongs to an outdated search, so its empty list
  // must not replace the options for smi.
  answers.get('smi')?.(smile);
  answers.get('sm')?.([]);
  await vi.runAllTimersAsync();
  expect(shown).toEqual([smile]);
});

test('a shuffle replaces its own last words, but nothing that the user has typed', () => {
  // One instance serves all the calls, since it remembers the words it added last.
  const prompt = new PromptShuffle();
  expect(prompt.shuffle('', 'smile')).toBe('smile, ');
  expect(prompt.shuffle('cat', 'smile')).toBe('cat, smile, ');
  expect(prompt.shuffle('cat, smile, ', 'grin')).toBe('cat, grin, ');
  // Here grin is no longer at the end, so it counts as the user's and stays. The typed 、 already
  // separates, so no comma is added.
  expect(prompt.shuffle('cat, grin, dog、', 'nurse')).toBe('cat, grin, dog、nurse, ');
  expect(joinPrompts('1girl', 'smile')).toBe('1girl, smile');
});

// The order of the expected parts matters: in the second row the square brackets come before the
// round ones, although they were typed later.
test.each([
  ['[cat:1.2], (dog:0.8), [cat:1.5], [cat:3], (cat:1999), [cat:strong], ++++', []],
  ['(dog:2) [cat:-2] +++++++', ['[cat:-2]', '(dog:2)', '+++++++']],
  ['[a:b:5], [cat:very 2.0 strong]', ['[a:b:5]', '[cat:very 2.0 strong]']],
])('in %j, these parts may spoil a picture: %j', (prompt, flagged) => {
  expect(PromptQualityValidator.validate(prompt)).toEqual(flagged);
});

test('a request contains what could be translated, and says if something could not', async () => {
  const client = await startTestClient();
  await client.signIn('member@example.com');
  const overlay = { insert: () => ({ close() {} }) };
  const context = { ...client.context, overlay } as unknown as BuildContext;
  const send = (text: string) =>
    promptForRequest(context, client.ref, text, { modelId: 3, checkNsfw: true });

  expect(await send('猫、[笑顔:1.2]')).toEqual({
    text: 'cat, (smile)1.2',
    isTranslationSuccess: true,
  });
  // The check sees the English text with square brackets still in place; the model's own syntax is
  // written only afterwards.
  expect(client.requests('/nsfw_check/').at(-1)?.body).toEqual({
    prompt: 'cat, [smile]1.2',
    sensitivity_level: 2,
  });
  client.answer('/translate', 500);
  expect(await send('猫、笑顔')).toEqual({ text: '猫, smile', isTranslationSuccess: false });
  // A failed check abandons the whole processing, so even the typed separator and brackets come
  // back untouched.
  client.answer('/nsfw_check/', 500);
  expect(await send('猫、(笑顔)')).toEqual({ text: '猫、(笑顔)', isTranslationSuccess: false });
  await client.close();
});
