import { isJsonMap } from '@/shared/model/json';

export interface FaqEntry {
  readonly question: string;
  readonly answer: string;
}

/** The list is written by hand, so one faulty entry must not hide the others. */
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
