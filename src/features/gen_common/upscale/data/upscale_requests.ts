import { checkUrlExist } from '@/shared/data/check_url_exist';
import { type Result, resultOf, success } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import { appHttpClientProvider } from '@/shared/network/app_http_client';
import { directRequest } from '@/shared/network/direct_request';
import { makeOnce } from '@/shared/network/make_once';
import { refusalOf } from '@/shared/network/refusal';
import { patience } from '@/shared/utils/delay';
import type { Ref } from '@/state';
import type { GeneratedImage } from '../../domain/generated_image';
import { generateHistoryRepositoryProvider } from '../../history/data/generate_history_repository';
import type { GenerateHistory } from '../../history/domain/generate_history';

const orderRefusals = [['ticketOver', 'You do not have ticket', 400]] as const;

interface PictureFiles {
  readonly fullSize: string;
  readonly compressed: string;
}

type UpscaleAnswer = 'accepted' | 'ticketOver';

/** Requests an upscale. The service decides whether it charges tickets or diamonds. */
export function requestUpscale(
  ref: Ref,
  pictureId: string,
  heldTickets: number,
): Promise<Result<UpscaleAnswer>> {
  return makeOnce<UpscaleAnswer>(ref, {
    key: `upscale ${pictureId}`,
    send: () =>
      directRequest(ref, {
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
      }),
    async find() {
      const entry = await findEntry(ref, pictureId);
      return entry && isPending(entry) ? success('accepted') : undefined;
    },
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

interface ChosenFiles extends PictureFiles {
  /** Whether the upscale has replaced the original. */
  readonly isReplaced: boolean;
}

/**
 * Replaces the original by the upscale, or discards the upscale. Returns what remains: an earlier
 * choice whose answer was lost can't be changed.
 */
export function upscaleChange(
  ref: Ref,
  pictureId: string,
  isChange: boolean,
): Promise<Result<ChosenFiles>> {
  return makeOnce<ChosenFiles>(ref, {
    key: `choice of upscale ${pictureId}`,
    send: () =>
      resultOf(async () => {
        const answer = await ref
          .read(appHttpClientProvider)
          .put('upscale/change/', { picture_id: pictureId, is_change: isChange });
        const files = { fullSize: textAt(answer, 's3'), compressed: textAt(answer, 'press_s3') };
        return { ...files, isReplaced: isChange };
      }),
    async find() {
      const entry = await findEntry(ref, pictureId);
      if (entry === undefined || isPending(entry)) return undefined;
      const isReplaced = entry.upScaleStatus === 'upScaleCompletedAndReplaced';
      const files = { fullSize: entry.rawImageUrl, compressed: entry.compressedImageUrl };
      return success({ ...files, isReplaced });
    },
  });
}

function findEntry(ref: Ref, pictureId: string): Promise<GenerateHistory | undefined> {
  return ref.read(generateHistoryRepositoryProvider).findGenerateHistory(pictureId);
}

/** Whether an upscale is being made, or waits for its owner's choice. */
function isPending({ upScaleStatus }: GenerateHistory): boolean {
  return (
    upScaleStatus === 'upScaleInProgress' || upScaleStatus === 'upScaleCompletedAndNotReplaced'
  );
}
