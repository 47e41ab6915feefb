/*
 * Checks the sign-up rules at their limits: the message for a password or an address, and the age
 * on a given day.
 */
import { describe, expect, test } from 'vitest';
import { en } from '@/gen_l10n/en';
import { isUnderEighteen, validateEmail, validatePassword } from './sign_up_rules';

describe('a password', () => {
  // The first broken rule decides. Seven equal characters in a row are refused and six pass; seven
  // characters in all are too short and eight are enough. Only the lower-case form of the common
  // password is refused.
  test.each([
    ['', en.pleaseEnterPassword],
    ['12345678', en.passwordNumeric],
    ['aaaaaaa1', en.passwordSequence],
    ['aaaaaa12', undefined],
    ['abcdefg', en.passwordIs],
    ['abcdefg1', undefined],
    ['password', en.passwordCommon],
    ['Password', undefined],
    ['p.w @ünï', undefined],
  ])('%j gets the message %j', (password, message) => {
    expect(validatePassword(en, password)).toBe(message);
  });
});

describe('an address', () => {
  test.each([
    ['', en.pleaseEnterEmail],
    ['hana.draws@Example.COM', undefined],
    ['"hana draws"@example.com', undefined],
    ['hana@[192.0.2.1]', undefined],
    ['hana@example', en.wrongEmail2],
    ['hana@example.c', en.wrongEmail2],
    ['hana..draws@example.com', en.wrongEmail2],
    [' hana@example.com', en.wrongEmail2],
  ])('%j gets the message %j', (email, message) => {
    expect(validateEmail(en, email)).toBe(message);
  });
});

describe('the age rule', () => {
  // Months count from 0, so 5 is June. 29 February 2024 less 18 years is no date in 2006 and rolls
  // over to 1 March, which equals the birthday.
  test.each([
    ['on the 18th birthday', new Date(2008, 5, 15), new Date(2026, 5, 15, 9), false],
    ['a day before it', new Date(2008, 5, 16), new Date(2026, 5, 15, 23), true],
    ['on 29 February, born on 1 March', new Date(2006, 2, 1), new Date(2024, 1, 29), false],
  ])('%s', (_when, birthday, today, isUnder) => {
    expect(isUnderEighteen(birthday, today)).toBe(isUnder);
  });
});
