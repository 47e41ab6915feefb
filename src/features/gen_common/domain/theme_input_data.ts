import type { JsonMap } from '@/shared/model/json';

/** An answered question of a theme. */
export interface ThemeInputData {
  readonly id: number;
  /** "text", "radio" or "picture". */
  readonly type: string;
  readonly question: string;
  /** The typed text, or the index of the chosen option. */
  readonly answerInput: unknown;
  /** The chosen option with its "name" and "s3". */
  readonly answerDescription?: JsonMap;
}

/** The answer as it is displayed. */
export function themeAnswer({ answerInput, answerDescription }: ThemeInputData): string {
  const answer = answerDescription?.name ?? answerDescription?.s3 ?? answerInput;
  return String(answer ?? '');
}
