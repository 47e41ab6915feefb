import { describe, expect, it } from 'vitest';
import { en } from './en';
import { lookupL10n, resolveLocale, supportedLocales } from './l10n';

type Texts = Record<string, string | ((...args: string[]) => string)>;

/** Closes a sentence or marks a value: a language may have nothing to say there. */
const mayBeEmpty = ['byContinuing3', 'recommendGuide'];

/** Some languages invite to the theme without naming it. */
const mayLeaveOutArguments = ['themeTutorialDetailPage'];

describe('resolveLocale', () => {
  it.each([
    [['fr-FR', 'ja-JP'], 'ja'],
    [['ja-JP', 'en-US'], 'ja'],
    [['en-GB', 'ko-KR'], 'en'],
    [['zh-Hans-CN'], 'zh'],
    [['in-ID'], 'id'],
    [['KO'], 'ko'],
    [['fr-FR'], 'en'],
    [[], 'en'],
  ])('speaks to %j in %s', (preferred, expected) => {
    expect(resolveLocale(preferred)).toBe(expected);
  });
});

describe.each(supportedLocales)('the texts in %s', (locale) => {
  it('are all there and keep their arguments', async () => {
    const table = await lookupL10n(locale);
    expect(table.localeName).toBe(locale);

    const texts = table as unknown as Texts;
    const faults = Object.entries(en as unknown as Texts).flatMap(([key, english]) => {
      const text = texts[key];
      if (typeof text !== 'function' || typeof english !== 'function') {
        return text || mayBeEmpty.includes(key) ? [] : [`${key} is empty`];
      }
      const args = Array.from({ length: english.length }, (_, index) => `<${index}>`);
      const expected = args.filter((arg) => english(...args).includes(arg));
      const filled = text(...args);
      if (!filled) return [`${key} is empty`];
      if (mayLeaveOutArguments.includes(key)) return [];
      return expected.filter((arg) => !filled.includes(arg)).map((arg) => `${key} lacks ${arg}`);
    });
    expect(faults).toEqual([]);
  });
});
