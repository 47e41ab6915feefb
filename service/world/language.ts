/*
 * Handles text with word lists alone: it translates Japanese prompts piece by piece, completes
 * words that are being typed and looks for sensitive words. The functions are independent of each
 * other and keep no state between calls. Only the dictionary is prepared, once, when the module
 * loads.
 */
import { strongWords, weakWords } from '../seed/sensitive_words';
import { synonyms, words } from '../seed/words';

const STRONG = 1;
const WEAK = 2;
const MOST_COMPLETIONS = 10;
/** Japanese particles and punctuation, which are dropped. */
const JOINING = /^[のがをはにでとやもへ、。\s]+/;

/**
 * Longest first, because `translate` takes the first entry that fits, and a short word could
 * otherwise hide a longer one that begins with it. The sort is stable, so `words` win over
 * `synonyms` of equal length.
 */
const dictionary = [...words.map(({ ja, en }) => [ja, en] as const), ...synonyms].sort(
  ([a], [b]) => b.length - a.length,
);

/** A small dictionary instead of a translator: unknown words are left as they are. */
export function translate(text: string): string {
  let translated = '';
  let unknown = '';
  const append = (part: string) => {
    const isGlued = /[\p{L}\p{N}]$/u.test(translated) && /^[\p{L}\p{N}]/u.test(part);
    translated += (isGlued ? ' ' : '') + part;
  };
  let rest = text;
  // Each round takes a dictionary word, else particles after a translated word, else a run of
  // ASCII or one character as unknown. If the dictionary has 猫 as "cat" and 海 as "sea", 猫と海
  // becomes "cat sea": と is dropped and `append` puts in the space. Within unknown text, particles
  // are kept.
  while (rest !== '') {
    const word = dictionary.find(([ja]) => rest.startsWith(ja));
    const joining = unknown === '' && translated !== '' ? JOINING.exec(rest)?.[0] : undefined;
    const taken = word?.[0] ?? joining ?? /^(?:\p{ASCII}+|.)/su.exec(rest)?.[0] ?? rest;
    if (word) {
      append(unknown);
      append(word[1]);
      unknown = '';
    } else if (joining === undefined) {
      unknown += taken;
    }
    rest = rest.slice(taken.length);
  }
  append(unknown);
  return translated;
}

export function completions(text: string) {
  const wanted = text.trim().toLowerCase();
  // An empty string is the start of every word and would match the whole list.
  if (wanted === '') return [];
  return words
    .filter(
      ({ en, ja }) => en.startsWith(wanted) || en.includes(` ${wanted}`) || ja.startsWith(wanted),
    )
    .sort((a, b) => b.frequency - a.frequency)
    .slice(0, MOST_COMPLETIONS)
    .map(({ en, ja, frequency }) => ({ word_en: en, word_ja: ja, frequency }));
}

/** The first sensitive word of a text. At the strong level, weak words are accepted. */
export function sensitiveWord(text: string, level: number) {
  // Whole words are compared, so a listed word inside a longer one isn't found.
  const parts = new Set(text.toLowerCase().split(/[^\p{L}\p{N}]+/u));
  const strong = strongWords.find((word) => parts.has(word));
  if (strong) return { ng_word: strong, sensitivity_level: STRONG };
  const weak = level === WEAK ? weakWords.find((word) => parts.has(word)) : undefined;
  return weak
    ? { ng_word: weak, sensitivity_level: WEAK }
    : { ng_word: null, sensitivity_level: null };
}
