import { isJsonMap } from '@/shared/model/json';

export interface FaqEntry {
  readonly question: string;
  readonly answer: string;
}

/** The operators write the list by hand, so a faulty entry must not take the others with it. */
export function readFaq(text: string): readonly FaqEntry[] {
  try {
    const entries: unknown = JSON.parse(text);
    return Array.isArray(entries) ? entries.filter(isEntry) : [];
  } catch {
    return [];
  }
}

function isEntry(value: unknown): value is FaqEntry {
  return isJsonMap(value) && typeof value.question === 'string' && typeof value.answer === 'string';
}
