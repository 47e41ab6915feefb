import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce } from '@/shared/network/or_read_again';
import type { Ref } from '@/state';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { AcceptedGeneration } from '../domain/generation_request';
import { orderKey, type PictureGenerationMethod } from '../domain/picture_generation_method';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { isPictureOf } from '../history/domain/generate_history';

/** The ids of the latest pictures, finished or not. Undefined if they can't be read. */
type KnownPictures = Promise<ReadonlySet<string> | undefined>;

/** Read before an order, this tells its picture from those that look the same. */
export async function latestPictures(ref: Ref): KnownPictures {
  const latest = await ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1);
  return latest.ok ? new Set(latest.value.map(({ pictureId }) => pictureId)) : undefined;
}

/** Orders a picture once, even if the answer is lost. Sends the number of tickets that the person has. */
export function generateImage(
  ref: Ref,
  method: PictureGenerationMethod,
  known: KnownPictures,
): Promise<Result<AcceptedGeneration>> {
  const heldTickets = knownBalance(ref.read(asyncDiamondProvider))?.hasTicketCount ?? 0;
  return makeOnce<Result<AcceptedGeneration>, KnownPictures>(ref, {
    key: orderKey(method),
    send: () => ref.read(pictureGenerationRepositoryProvider).generateImage(method, heldTickets),
    known,
    async find(known) {
      const histories = ref.read(generateHistoryRepositoryProvider);
      const latest = valueOrThrow(await histories.getGenerateHistories(1));
      const before = await known;
      const made = latest.find(
        (entry) => before?.has(entry.pictureId) === false && isPictureOf(entry, method),
      );
      return made && success({ reservation: { pictureId: made.pictureId } });
    },
  });
}
