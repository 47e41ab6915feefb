/*
 * Asks a separate status host whether the service is open, without a session. The answer is
 * reduced to three kinds, so a caller can tell a closed service from a status host that doesn't
 * work.
 */
import { appSettingsProvider } from '@/shared/config/app_settings';
import { flagAt, textAt } from '@/shared/model/json';
import { jsonOf } from '@/shared/network/http_answer';
import { plainRequest } from '@/shared/network/plain_request';
import type { Ref } from '@/state';

export type ServiceStatus =
  | { readonly kind: 'open' }
  | { readonly kind: 'closed'; readonly notice: MaintenanceNotice }
  /** The host of the status file has failed, which says nothing about the service itself. */
  | { readonly kind: 'unknown'; readonly statusCode: number };

interface MaintenanceNotice {
  readonly textJa: string;
  readonly textEn: string;
}

export async function requestServiceStatus(ref: Ref): Promise<ServiceStatus> {
  const answer = await plainRequest(ref, {
    method: 'GET',
    host: ref.read(appSettingsProvider).statusHost,
    path: '/status/',
    hasSession: false,
  });
  // Checked before the body is read: a 404, for example, gives 'unknown' with 404, and never
  // 'closed'.
  if (answer.statusCode !== 200) return { kind: 'unknown', statusCode: answer.statusCode };
  const json = jsonOf(answer);
  if (flagAt(json, 'status')) return { kind: 'open' };
  // Both languages are handed on, which leaves the choice to whoever shows the notice.
  const notice = { textJa: textAt(json, 'text_ja'), textEn: textAt(json, 'text_en') };
  return { kind: 'closed', notice };
}
