/*
 * Orders a picture through makeOnce, which gets a key, a way to send the order and a way to find
 * its result in the history. The caller must start latestPictures before ordering and pass its
 * promise as known; otherwise the new picture could already be in that list and would not count as
 * new.
 */
import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { makeOnce } from '@/shared/network/make_once';
import type { Ref } from '@/state';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { AcceptedGeneration } from '../domain/generation_request';
import { orderKey, type PictureGenerationMethod } from '../domain/picture_generation_method';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { type GenerateHistory, isPictureOf } from '../history/domain/generate_history';

type Pictures = Promise<Result<readonly GenerateHistory[]>>;

/** Read before an order, they tell its picture from those that look the same. */
export function latestPictures(ref: Ref): Pictures {
  return ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1);
}

/** Orders a picture once, even if the answer is lost. Sends the number of tickets that the person has. */
export function generateImage(
  ref: Ref,
  method: PictureGenerationMethod,
  known: Pictures,
): Promise<Result<AcceptedGeneration>> {
  // An unknown balance is sent as 0 tickets.
  const heldTickets = knownBalance(ref.read(asyncDiamondProvider))?.hasTicketCount ?? 0;
  return makeOnce<AcceptedGeneration, readonly GenerateHistory[]>(ref, {
    key: orderKey(method),
    before: async () => valueOrThrow(await known),
    send: () => ref.read(pictureGenerationRepositoryProvider).generateImage(method, heldTickets),
    async find(before) {
      const isNew = ({ pictureId }: GenerateHistory) =>
        before.every((entry) => entry.pictureId !== pictureId);
      const latest = valueOrThrow(await latestPictures(ref));
      // If ids 4 and 5 were known and the history now holds 6, 5 and 4, only 6 can match, provided
      // it also fits the method. Without a match the result is undefined.
      const made = latest.find((entry) => isNew(entry) && isPictureOf(entry, method));
      return made && success({ reservation: { pictureId: made.pictureId } });
    },
  });
}
