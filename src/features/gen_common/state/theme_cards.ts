import type { JsonMap } from '@/shared/model/json';
import { stateProvider } from '@/state';

const keepAlive = { keepAlive: true };

/** The questions of the theme that is being answered, as the service describes them. */
export const themeProvider = stateProvider<JsonMap>(() => ({}), keepAlive);
export const themeIdProvider = stateProvider(() => '', keepAlive);
export const themeConsumptionTicketProvider = stateProvider(() => 0, keepAlive);

/** One answer for each card of the theme: the typed text, or the index of the chosen option. */
export const themeAnswerProvider = stateProvider<readonly (string | number)[]>(() => [], keepAlive);
export const themeQuestionIDProvider = stateProvider<readonly number[]>(() => [], keepAlive);
/** The cards that have a page of their own: all but the "Other" texts. */
export const themeCardIDProvider = stateProvider<readonly number[]>(() => [], keepAlive);
/** The free texts that belong to a choice. */
export const themeOthersIDProvider = stateProvider<readonly number[]>(() => [], keepAlive);

export type ThemeQuestion =
  | { readonly type: 'text'; readonly question: string }
  | { readonly type: 'radio'; readonly question: string; readonly options: readonly string[] }
  | { readonly type: 'picture'; readonly question: string; readonly options: readonly JsonMap[] };

/** What each shown card of the theme asks. */
export const questionsProvider = stateProvider<readonly ThemeQuestion[]>(() => []);
