/*
 * Checks what a card of the history displays: which record it takes, its label, whether the prompt
 * shows, and the time left. All cases start from one requested picture and vary a copy of it.
 */
import { expect, test } from 'vitest';
import { en } from '@/gen_l10n/en';
import { ja } from '@/gen_l10n/ja';
import { requestedPicture } from '../../domain/requested_picture';
import { historyFromGeneratedImage } from './generate_history';
import { pictureOfEntry, remainingTimeText, showsPrompt, typeText } from './history_card';

const requested = requestedPicture('7', 't2i', { aiModelId: 3, themeInputDataList: [] });

test('a card shows the state of the picture, or the entry of the list if there is none', () => {
  const finished = { ...requested, previewImageUrl: 'full' };
  const entry = historyFromGeneratedImage(finished);
  // toBe compares identity, so the very same object must come back, not an equal copy.
  expect(pictureOfEntry(entry, undefined)).toBe(entry);
  expect(pictureOfEntry(entry, { kind: 'generating', pictureId: '7' })).toBe(entry);
  // Once the state holds a picture, that one wins over the entry, so an edit appears on the card.
  const edited = { ...finished, previewImageUrl: 'edited', isEdit: true };
  expect(pictureOfEntry(entry, { kind: 'generated', picture: edited })).toBe(edited);
});

test('the kind of a picture decides its label and whether its prompt shows', () => {
  // A theme's name holds both languages around a slash, and each locale picks its part. A guidance
  // scale of 1 makes the label "Character" although the theme's name is still set.
  const theme = { ...requested, type: 'theme', themeName: 'At sea / 海で' } as const;
  const character = { ...theme, scales: 1 };
  expect([requested, theme, character].map((picture) => typeText(en, picture))).toEqual([
    'From Text',
    'At sea',
    'Character',
  ]);
  expect(typeText(ja, theme)).toBe('海で');
  // A text picture normally shows its prompt, but not while an upscaled version is waiting for the
  // user's choice.
  const toChoose = { ...requested, upScaleStatus: 'upScaleCompletedAndNotReplaced' } as const;
  expect([requested, theme, character, toChoose].map(showsPrompt)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test('a picture stays in the history for 24 hours', () => {
  const now = Date.UTC(2026, 0, 2, 12);
  const textAfter = (seconds: number) => remainingTimeText(en, new Date(now - seconds * 1000), now);
  // Minutes are rounded down: after one second 23h 59m remain, and with 30 seconds left the text
  // is still "0h 0m left". It becomes empty only once the 24 hours have passed.
  expect([1, 24 * 3600 - 30, 24 * 3600 + 1].map(textAfter)).toEqual([
    '23h 59m left',
    '0h 0m left',
    '',
  ]);
});
