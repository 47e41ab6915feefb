import { missionOf } from '@/features/quest/data/mission_response';
import { AppException, type AppExceptionCode } from '@/shared/domain/app_exception';
import { type Result, resultOf } from '@/shared/domain/result';
import { flagAt, type JsonMap, textAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { NetworkException } from '@/shared/network/network_exception';
import { provider } from '@/state';
import type { AcceptedGeneration } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { generationBody } from './generation_body';

/** How the service words its refusals in an answer of status 400. */
const refusals: readonly (readonly [text: string, code: AppExceptionCode])[] = [
  ['You do not have ticket', 'ticketOver'],
  ['width and height must be multiples of 8', 'invalidSize'],
  ['this size is not available', 'invalidSize'],
];

/** Asks for pictures. The service checks and takes the price; nothing is sent twice from here. */
class PictureGenerationRepository {
  constructor(private readonly client: AppHttpClient) {}

  generateImage(
    method: PictureGenerationMethod,
    heldTickets: number,
  ): Promise<Result<AcceptedGeneration>> {
    return resultOf(async () => {
      const { path, ...body } = generationBody(method, heldTickets);
      try {
        return readAccepted(await this.client.post(path, body));
      } catch (error) {
        throw refusalOf(error) ?? error;
      }
    });
  }
}

export const pictureGenerationRepositoryProvider = provider(
  (ref) => new PictureGenerationRepository(ref.watch(appHttpClientProvider)),
  { name: 'pictureGenerationRepositoryProvider' },
);

function readAccepted(answer: JsonMap): AcceptedGeneration {
  if ('error' in answer) {
    throw failed(answer.error === 'Queue is over limit' ? 'queueOver' : 'unknown');
  }
  if ('safe' in answer && !flagAt(answer, 'safe')) throw failed('nsfwImage');
  return {
    reservation: { pictureId: textAt(answer, 'picture_id') },
    mission: missionOf(answer),
  };
}

function refusalOf(error: unknown): AppException | undefined {
  if (!(error instanceof NetworkException) || error.statusCode !== 400) return undefined;
  const refusal = refusals.find(([text]) => error.body.includes(text));
  return refusal && failed(refusal[1]);
}

function failed(code: AppExceptionCode): AppException {
  return new AppException({ message: 'systemError', code });
}
