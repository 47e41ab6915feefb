import type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
import type { Result } from '@/shared/domain/result';
import { directRequest, whenOk } from '@/shared/network/direct_request';
import { jsonOf } from '@/shared/network/http_answer';
import type { Ref } from '@/state';
import type { ThemeForm } from '../domain/theme_form';
import { readThemeForm } from './gen_theme_response';

export function requestThemeForm(ref: Ref, themeId: string): Promise<Result<ThemeForm>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/theme/get/',
    form: { theme_id: themeId },
    errorType: 'getThemeDetailError',
    read: whenOk((answer) => readThemeForm(jsonOf(answer))),
  });
}

/** The request toggles the bookmark. Returns whether the theme is saved now. */
export function postThemeSave(ref: Ref, themeId: string): Promise<Result<boolean>> {
  return directRequest(ref, {
    method: 'POST',
    path: '/theme/save/',
    form: { theme_id: themeId },
    errorType: 'saveThemeError',
    read: whenOk((answer) => jsonOf(answer).detail === 'save'),
  });
}

/** Concatenated by hand: an object would sort its numeric keys, and lose the order of the cards. */
export function buildThemeJson(answered: readonly ThemeInputData[]): string {
  const members = answered.map(
    ({ id, answerInput }) => `"${id}":${JSON.stringify({ answer: [answerInput] })}`,
  );
  return `{${members.join(',')}}`;
}
