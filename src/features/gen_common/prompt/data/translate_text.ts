/*
 * Sends a text as a form to the translation host from the app settings and returns the English
 * text of the JSON answer. The request carries no session and is aborted once the patience time
 * has passed.
 */
import { appSettingsProvider } from '@/shared/config/app_settings';
import { type Result, resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { jsonOf } from '@/shared/network/http_answer';
import { NetworkException } from '@/shared/network/network_exception';
import { plainRequest } from '@/shared/network/plain_request';
import { patience } from '@/shared/utils/delay';
import type { Ref } from '@/state';

/** Translates text in any language into English. */
export function translateText(ref: Ref, text: string): Promise<Result<string>> {
  return resultOf(async () => {
    const { translationHost } = ref.read(appSettingsProvider);
    const answer = await plainRequest(ref, {
      method: 'POST',
      host: translationHost,
      path: '/translate',
      form: { text, source: 'auto', target: 'en' },
      hasSession: false,
      signal: AbortSignal.timeout(patience),
    });
    // Checked before the body is parsed, so an error answer is never read as a translation. Even
    // another success code, such as 204, counts as a failure.
    if (answer.statusCode !== 200) throw new NetworkException(answer.body, answer.statusCode);
    return textAt(jsonOf(answer), 'text');
  });
}
