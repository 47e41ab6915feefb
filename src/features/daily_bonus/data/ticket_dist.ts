/*
 * Posts the email address and reads the answer. Both steps run inside resultOf, so a malformed
 * answer ends as a failed result just like a failed request. Either is recorded here and still
 * returned, so callers must check ok.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { recordFailure } from '@/shared/services/record_failure';
import type { Ref } from '@/state';
import type { TicketDistResponse } from '../domain/ticket_dist_response';
import { readTicketDistResponse } from './login_bonus_response';

/** Requests the login bonus, which the service grants once a day. */
export async function ticketDist(email: string, ref: Ref): Promise<Result<TicketDistResponse>> {
  const bonus = await resultOf(async () => {
    const client = ref.read(appHttpClientProvider);
    return readTicketDistResponse(await client.post('ticket/dist/', { requestBody: { email } }));
  });
  if (!bonus.ok) recordFailure(ref, bonus.error);
  return bonus;
}
