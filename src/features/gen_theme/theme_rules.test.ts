/*
 * Checks how theme data from the service is read and how a user's answers become the text that is
 * sent. The functions take plain values, so no client is started. One set of cards, read once at
 * the top, serves both directions: from answers to the request, and from earlier answers back to
 * the form.
 */
import { expect, test } from 'vitest';
import {
  readFoundThemes,
  readGenTheme,
  readThemeForm,
  readThemePage,
} from './data/gen_theme_response';
import { buildThemeJson } from './data/theme_requests';
import { answeredQuestions, restoredAnswers, shownCards } from './domain/theme_cards';

const theme = (id: number) => ({ id: `${id}`, s3: '', name: 'Name' });

const { cards } = readThemeForm({
  id: '1',
  consumption_ticket: 8,
  json: JSON.stringify({
    data: [
      { id: 20, type: 'radio', question: 'Mood', option: [{ name: 'Sad' }, { name: 'Glad' }] },
      { id: 21, type: 'text', question: 'Other / その他' },
      { id: 22, type: 'slider', question: 'Age' },
      { type: 'text', question: 'No id' },
      { id: 3, type: 'picture', question: 'Sky', option: [{ s3: 'a' }, { s3: 'b' }] },
      { id: 4, type: 'text', question: 'Words' },
    ],
  }),
});

test.each([
  [
    { is_save: 1, save: 7, save_count: 9 },
    { isSaved: true, saveCount: 7 },
  ],
  [
    { is_save: '1', save_count: 9, category: null },
    { isSaved: false, saveCount: 9, category: '' },
  ],
])('a theme with %o', (sent, read) => {
  expect(readGenTheme({ ...theme(1), ...sent })).toMatchObject(read);
});

// The count limits a page, not the 41 themes that are sent each time: page 2 of 45 holds 45 − 40 =
// 5.
test.each([
  { count: 45, page: 1, size: 40, hasNextPage: true },
  { count: 45, page: 2, size: 5, hasNextPage: false },
  { count: 45, page: 3, size: 0, hasNextPage: false },
  { count: 80, page: 2, size: 40, hasNextPage: false },
  { count: null, page: 1, size: 0, hasNextPage: false },
])('page $page of $count themes has $size', ({ count, page, size, hasNextPage }) => {
  const results = Array.from({ length: 41 }, (_, id) => theme(id));
  expect(readThemePage({ count, results }, page)).toMatchObject({
    items: { length: size },
    hasNextPage,
  });
});

test('a search skips the numbers that are missing', () => {
  // A count of 3 covers the keys 0 to 2. Key 1 is missing and skipped, and theme 9 lies beyond the
  // count at key 3.
  const found = readFoundThemes({ theme: { count: 3, 0: theme(7), 2: theme(5), 3: theme(9) } });
  expect(found.map(({ themeId }) => themeId)).toEqual(['7', '5']);
});

test('answers keep the order of the cards, and a card without a page shifts none', () => {
  expect(shownCards(cards).map(({ id }) => id)).toEqual([20, 3, 4]);
  const answered = answeredQuestions(
    cards,
    new Map<number, string | number>([
      [3, 1],
      [21, '"dog"'],
    ]),
  );
  // Compared as text because the order matters: a plain object would list these integer keys as 3,
  // 4, 20, 21. Unanswered cards get option 0 or an empty text.
  expect(buildThemeJson(answered)).toBe(
    '{"20":{"answer":[0]},"21":{"answer":["\\"dog\\""]},"3":{"answer":[1]},"4":{"answer":[""]}}',
  );
  expect(answered[2]?.answerDescription).toMatchObject({ s3: 'b' });
});

test('earlier answers are restored for the questions that the theme still has', () => {
  const earlier = [
    { id: 99, type: 'text', answerInput: 'no such question' },
    { id: 20, type: 'radio', answerInput: 2 },
    { id: 3, type: 'radio', answerInput: 1 },
    { id: 21, type: 'text', answerInput: 5 },
    { id: 4, type: 'text', answerInput: 'cat' },
  ].map((answer) => ({ ...answer, question: '' }));
  // Card 20 has two options, so index 2 fits neither; card 3 is a picture, not a radio; the answer
  // for 21 is a number where a text belongs.
  expect([...restoredAnswers(cards, earlier)]).toEqual([[4, 'cat']]);
});
