/*
 * Loads the restriction of an account and stores a user's objection to it as a document. The
 * request hands its answer to `readRestrictData`, which needs only the JSON and so also works
 * without a connection.
 */
import { type JsonMap, numberAt, optionalNumberAt, optionalTextAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { documentsProvider } from '@/shared/services/device_providers';
import { parseDate } from '@/shared/utils/dates';
import type { Ref } from '@/state';
import type { RestrictData } from '../domain/restriction';

export async function requestRestrictData(ref: Ref): Promise<RestrictData> {
  return readRestrictData(await ref.read(appHttpClientProvider).get('user/restrict-data/'));
}

interface Objection {
  readonly username: string;
  /** The address for the answer. */
  readonly email: string;
  readonly text: string;
}

export async function storeObjection(
  ref: Ref,
  { username, email, text }: Objection,
): Promise<void> {
  // The keys are the field names in the stored document, so translating them would change the
  // data.
  const fields = { メールアドレス: email, 内容: text, ID: username };
  await ref.read(documentsProvider).add('Objection', fields);
}

export function readRestrictData(json: JsonMap): RestrictData {
  // The count and the end may be missing and stay undefined, while type and cause are required.
  // Fractions are cut off: 2.9 becomes 2.
  const count = optionalNumberAt(json, 'warnings_count');
  const until = optionalTextAt(json, 'restrict_until');
  return {
    warningType: Math.trunc(numberAt(json, 'warning_type')),
    warningsCount: count === undefined ? undefined : Math.trunc(count),
    restrictUntil: until === undefined ? undefined : parseDate(until),
    cause: Math.trunc(numberAt(json, 'cause')),
  };
}
