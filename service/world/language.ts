import { strongWords, weakWords } from '../seed/sensitive_words';
import { words } from '../seed/words';

const STRONG = 1;
const WEAK = 2;
const MOST_COMPLETIONS = 10;
/** Japanese particles and marks that only join words. */
const JOINING = /^[のがをはにでとやもへ、。\s]+/;

const byLength = [...words].sort((a, b) => b[1].length - a[1].length);

/** A small dictionary in place of a translator: known Japanese words become English, others stay. */
export function translate(text: string): string {
  const translated: string[] = [];
  let rest = text;
  while (rest !== '') {
    const word = byLength.find(([, ja]) => rest.startsWith(ja));
    if (word) {
      translated.push(word[0]);
      rest = rest.slice(word[1].length);
      continue;
    }
    const joining = JOINING.exec(rest)?.[0];
    if (joining && translated.length > 0) {
      rest = rest.slice(joining.length);
      continue;
    }
    const unknown = /^(?:[\p{ASCII}]+|.)/u.exec(rest)?.[0] ?? rest;
    translated.push(unknown.trim());
    rest = rest.slice(unknown.length);
  }
  return translated.filter((part) => part !== '').join(' ');
}

export function completions(text: string) {
  const wanted = text.trim().toLowerCase();
  if (wanted === '') return [];
  const found = words.filter(
    ([en, ja]) =>
      en.split(' ').some((part) => part.startsWith(wanted)) ||
      en.startsWith(wanted) ||
      ja.startsWith(wanted),
  );
  const best = new Map<string, (typeof words)[number]>();
  for (const word of found) {
    if ((best.get(word[0])?.[2] ?? 0) < word[2]) best.set(word[0], word);
  }
  return [...best.values()]
    .sort((a, b) => b[2] - a[2])
    .slice(0, MOST_COMPLETIONS)
    .map(([en, ja, frequency]) => ({ word_en: en, word_ja: ja, frequency }));
}

/** The first sensitive word of a text. Checked at the strong level, weak words are let through. */
export function sensitiveWord(text: string, level: number) {
  const parts = new Set(text.toLowerCase().split(/[^\p{L}\p{N}]+/u));
  const strong = strongWords.find((word) => parts.has(word));
  if (strong) return { ng_word: strong, sensitivity_level: STRONG };
  const weak = level === WEAK ? weakWords.find((word) => parts.has(word)) : undefined;
  return weak
    ? { ng_word: weak, sensitivity_level: WEAK }
    : { ng_word: null, sensitivity_level: null };
}
