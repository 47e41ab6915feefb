/*
 * Posts an order for a picture and turns the answer into a picture id or a coded failure.
 * generationBody supplies the path together with the body's fields, and readAccepted inspects the
 * answer inside the callback given to resultOf. The outcome then goes through withRefusalCode with
 * the table of refusals.
 */
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, type JsonMap, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { withRefusalCode } from '@/shared/network/refusal';
import { provider } from '@/state';
import type { GenerateReservation } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { generationBody } from './generation_body';

const refusals = [
  ['ticketOver', 'You do not have ticket', 400],
  ['invalidSize', 'width and height must be multiples of 8', 400],
  ['invalidSize', 'this size is not available', 400],
  // Whatever the reason: nothing was made, so no picture is looked for.
  ...[400, 403, 404].map((status) => ['refused', '', status] as const),
] as const;

/** Requests pictures. The service checks and charges the price, so nothing is retried here. */
class PictureGenerationRepository {
  constructor(private readonly client: AppHttpClient) {}

  generateImage(
    method: PictureGenerationMethod,
    heldTickets: number,
  ): Promise<Result<GenerateReservation>> {
    const request = resultOf(async () => {
      // The path travels in the same object as the fields, so it is split off here and isn't
      // posted as one of them.
      const { path, ...body } = generationBody(method, heldTickets);
      return readAccepted(await this.client.post(path, body));
    });
    return withRefusalCode(request, refusals);
  }
}

export const pictureGenerationRepositoryProvider = provider(
  (ref) => new PictureGenerationRepository(ref.watch(appHttpClientProvider)),
  { name: 'pictureGenerationRepositoryProvider' },
);

function readAccepted(answer: JsonMap): GenerateReservation {
  // The presence of the key decides, not its value: even an `error` of null counts as a refusal.
  if ('error' in answer) {
    throw failed(answer.error === 'Queue is over limit' ? 'queueOver' : 'refused');
  }
  // An answer without `safe` passes. The check comes before the id is read, so a flagged picture
  // is reported as such even if its id is absent.
  if ('safe' in answer && !flagAt(answer, 'safe')) throw failed('nsfwImage');
  return { pictureId: textAt(answer, 'picture_id') };
}

function failed(code: AppExceptionCode): AppException {
  return new AppException({ message: 'systemError', code });
}
