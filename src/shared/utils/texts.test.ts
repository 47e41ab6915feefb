/*
 * Checks the count, bilingual-text and date helpers against results that are written out in full.
 * The date cases share a stubbed time zone and a frozen clock, set before each case and undone
 * after it, so the outcome doesn't depend on the machine that runs them.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { id } from '@/gen_l10n/id';
import { ja } from '@/gen_l10n/ja';
import { l10nText, themeOptionl10nText } from './bilingual_text';
import {
  convertUtcToLocalTime,
  formatBonusUpdateTime,
  formatToCurrentTimezone,
  parseDate,
} from './dates';
import { formatNumber } from './numbers';
import { dateTime } from './relative_time';

// 999,999 isn't above the limit for M, so it is divided by 1000, and rounding 999.999 to one
// decimal gives 1000.0k.
test.each([
  [-5, '-5'],
  [9999, '9,999'],
  [10_000, '10.0k'],
  [999_999, '1000.0k'],
  [1_000_000, '1.0M'],
  [1_240_000, '1.2M'],
])('the count %d is written %s', (n, text) => {
  expect(formatNumber(n)).toBe(text);
});

test('texts in two languages', () => {
  const text = 'Cute! girl / かわいい！女の子';
  expect(l10nText({ l10n: en }, text)).toBe('Cute! girl');
  expect(l10nText({ l10n: ja }, text)).toBe('かわいい！女の子');
  expect(l10nText({ l10n: ja }, 'girl/boy')).toBe('girl/boy');
  expect(themeOptionl10nText({ l10n: en }, text)).toBe('Cute!\n girl');
  expect(themeOptionl10nText({ l10n: ja }, text)).toBe('かわいい！\n女の子');
  expect(themeOptionl10nText({ l10n: en }, 'Cute!')).toBe('Cute!');
});

describe('dates in Tokyo', () => {
  beforeEach(() => {
    vi.stubEnv('TZ', 'Asia/Tokyo');
    // In UTC this is still 23:30 on 2 March, so a mix-up of the local and the UTC date shows in
    // the results.
    vi.useFakeTimers({ now: new Date('2025-03-03T08:30:00+09:00') });
  });
  afterEach(() => {
    vi.unstubAllEnvs();
    vi.useRealTimers();
  });

  // A date alone means midnight in Tokyo, which is 15:00 UTC the day before. Digits after the
  // third of a fraction are dropped, not rounded.
  test.each([
    ['2025-03-03', '2025-03-02T15:00:00.000Z'],
    ['2025-03-03 12:30:15.123456', '2025-03-03T03:30:15.123Z'],
    ['2025-03-03T12:30:15Z', '2025-03-03T12:30:15.000Z'],
    ['2025-03-03T12:30:15.5-05:30', '2025-03-03T18:00:15.500Z'],
  ])('%s is the moment %s', (text, moment) => {
    expect(parseDate(text).toISOString()).toBe(moment);
  });

  test('what is no date fails', () => {
    expect(() => parseDate('3 March')).toThrow(RangeError);
  });

  // 08:30:01 on the day before is 86,399 seconds ago, still 23 hours; one second more makes a full
  // day and gives the date. 15:30 UTC on 31 December is already 00:30 on 1 January in Tokyo, hence
  // no year.
  test.each([
    ['2025-03-03T08:29:30+09:00', en, 'Just now'],
    ['2025-03-03T08:33:00+09:00', en, 'Just now'],
    ['2025-03-03T08:28:30+09:00', en, '1 minute ago'],
    ['2025-03-02T08:30:01+09:00', en, '23 hours ago'],
    ['2025-03-02T08:30:00+09:00', en, '3/2'],
    ['2024-12-31T15:30:00Z', ja, '1月1日'],
    ['2024-12-31T14:30:00Z', ja, '2024年12月31日'],
    ['2024-12-31T14:30:00Z', id, '2024 tahun 12 31'],
  ])('a post of %s', (text, l10n, shown) => {
    expect(dateTime(text, { l10n })).toBe(shown);
  });

  test('the hours at which the service starts a new day', () => {
    expect(formatBonusUpdateTime()).toBe('09:00');
    expect(convertUtcToLocalTime()).toBe('05:00');
    expect(formatToCurrentTimezone('2025-03-03 20:15:59')).toEqual({ date: '3/4', time: '05:15' });
  });
});
