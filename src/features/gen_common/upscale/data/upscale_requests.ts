import { checkUrlExist } from '@/shared/data/check_url_exist';
import { type Result, resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import type { DirectOutcome } from '@/shared/network/direct_outcome';
import { directRequest } from '@/shared/network/direct_request';
import { orReadAgain } from '@/shared/network/or_read_again';
import { refusalOf } from '@/shared/network/refusal';
import type { Ref } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generateHistoryRepositoryProvider } from '../../history/data/generate_history_repository';

/** Timeout in milliseconds. */
const patience = 10_000;

const orderRefusals = [['ticketOver', 'You do not have ticket', 400]] as const;

interface PictureFiles {
  readonly fullSize: string;
  readonly compressed: string;
}

/** Requests an upscale. The service decides whether it charges tickets or diamonds. */
export function requestUpscale(
  ref: Ref,
  pictureId: string,
  heldTickets: number,
): Promise<DirectOutcome<'accepted' | 'ticketOver'>> {
  const order = directRequest(ref, {
    method: 'POST',
    path: '/upscale/',
    form: {
      picture_id: pictureId,
      is_ios: 'false',
      has_ticket: `${heldTickets >= 1}`,
      has_ticket_count: `${heldTickets}`,
    },
    errorType: 'generateUpscaleError',
    read: (answer) =>
      answer.statusCode === 200 ? ('accepted' as const) : refusalOf(answer, orderRefusals),
  });
  return orReadAgain(order, async () => {
    const entry = await ref.read(generateHistoryRepositoryProvider).findGenerateHistory(pictureId);
    const isOrdered =
      entry?.upScaleStatus === 'upScaleInProgress' ||
      entry?.upScaleStatus === 'upScaleCompletedAndNotReplaced';
    return isOrdered ? { kind: 'answered', value: 'accepted' } : undefined;
  });
}

/** The upscaled files once the storage has them. Without a connection, undefined. */
export async function upscaleWait({
  pictureId,
  rawImageUrl,
}: GeneratedImage): Promise<PictureFiles | undefined> {
  const folder = `${new URL(rawImageUrl).origin}/upscale`;
  const id = encodeURIComponent(pictureId);
  const files = { fullSize: `${folder}/${id}.png`, compressed: `${folder}/press/${id}.webp` };
  const isThere = await checkUrlExist(files.compressed, AbortSignal.timeout(patience)).catch(
    () => false,
  );
  return isThere ? files : undefined;
}

/** Replaces the original by the upscale, or discards the upscale. Returns the files that remain. */
export function upscaleChange(
  ref: Ref,
  pictureId: string,
  isChange: boolean,
): Promise<Result<PictureFiles>> {
  return resultOf(async () => {
    const answer = await ref
      .read(appHttpClientProvider)
      .put('upscale/change/', { picture_id: pictureId, is_change: isChange });
    return { fullSize: textAt(answer, 's3'), compressed: textAt(answer, 'press_s3') };
  });
}
