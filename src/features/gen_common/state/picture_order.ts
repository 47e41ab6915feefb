import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { success, valueOrThrow } from '@/shared/domain/result';
import { earlierAttempt, makeOnce } from '@/shared/network/make_once';
import { type Ref, valueKey } from '@/state';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { GeneratedImage } from '../domain/generated_image';
import type { GenerateReservation } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { isPictureOf } from '../history/domain/generate_history';

/** In milliseconds: how much the clocks of the device and the service may differ. */
const clockTolerance = 10 * 60_000;

/**
 * Begins an order at the press, so that it knows of an earlier one of the same picture with the same
 * settings. It is made once, even if its answer is lost.
 */
export function beginOrder(ref: Ref, picture: GeneratedImage, settings: string) {
  const histories = ref.read(generateHistoryRepositoryProvider);
  const change = {
    key: `order ${valueKey([picture, settings])}`,
    // No order waits for the history. If it isn't known, a picture of the last minutes may be taken for
    // the ordered one. That is better than to pay twice, which only clocks that differ by more can cause.
    before: async () => ({
      known: new Set(histories.known),
      since: histories.hasRead ? 0 : Date.now() - clockTolerance,
    }),
    async find(before: { readonly known: ReadonlySet<string>; readonly since: number }) {
      const latest = valueOrThrow(await histories.getGenerateHistories(1));
      const made = latest.find(
        (entry) =>
          !before.known.has(entry.pictureId) &&
          entry.time.getTime() > before.since &&
          isPictureOf(entry, picture),
      );
      return made && success<GenerateReservation>(made);
    },
  };
  return {
    /** What has come of that earlier order. */
    earlier: earlierAttempt(ref, change),
    send: (method: PictureGenerationMethod) =>
      makeOnce(ref, {
        ...change,
        async send() {
          const heldTickets = knownBalance(ref.read(asyncDiamondProvider))?.hasTicketCount ?? 0;
          const repository = ref.read(pictureGenerationRepositoryProvider);
          const answer = await repository.generateImage(method, heldTickets);
          if (answer.ok) histories.known.add(answer.value.pictureId);
          return answer;
        },
      }),
  };
}
