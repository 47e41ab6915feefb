import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import { success, valueOrThrow } from '@/shared/domain/result';
import { earlierAttempt, makeOnce } from '@/shared/network/make_once';
import { provider, type Ref, valueKey } from '@/state';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { GeneratedImage } from '../domain/generated_image';
import type { GenerateReservation } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { type GenerateHistory, isPictureOf } from '../history/domain/generate_history';

/** In milliseconds: how much the clocks of the device and the service may differ. */
const clockTolerance = 10 * 60_000;

/** What tells an ordered picture from those that were there before. */
export interface PicturesBefore {
  readonly known: readonly string[];
  readonly since: number;
}

/**
 * No order waits for the history. If it isn't known, a picture of the last minutes may be taken for
 * the ordered one. That is better than to pay twice, which only clocks that differ by more can cause.
 */
function picturesBefore(ref: Ref): PicturesBefore {
  const { known, hasRead } = ref.read(generateHistoryRepositoryProvider);
  return { known: [...known], since: hasRead ? 0 : Date.now() - clockTolerance };
}

/** Throws if the history can't be read. */
export async function findOrdered(
  ref: Ref,
  { known, since }: PicturesBefore,
  isOrdered: (entry: GenerateHistory) => boolean,
): Promise<GenerateHistory | undefined> {
  const histories = ref.read(generateHistoryRepositoryProvider);
  const latest = valueOrThrow(await histories.getGenerateHistories(1));
  return latest.find(
    (entry) => !known.includes(entry.pictureId) && entry.time.getTime() > since && isOrdered(entry),
  );
}

/**
 * What was there before each order that nobody knows the fate of, by its prompt: other settings may
 * have changed since.
 */
export const unansweredOrdersProvider = provider(() => new Map<string, PicturesBefore>(), {
  name: 'unansweredOrdersProvider',
  keepAlive: true,
});

/**
 * Begins an order at the press, so that it knows of an earlier one of the same picture with the same
 * settings. It is made once, even if its answer is lost.
 */
export function beginOrder(ref: Ref, picture: GeneratedImage, settings: string) {
  const change = {
    key: `order ${valueKey([picture, settings])}`,
    before: async () => picturesBefore(ref),
    async find(before: PicturesBefore) {
      const made = await findOrdered(ref, before, (entry) => isPictureOf(entry, picture));
      return made && success<GenerateReservation>(made);
    },
  };
  const unanswered = ref.read(unansweredOrdersProvider);
  const { rawPrompt = '' } = picture;
  unanswered.set(rawPrompt, picturesBefore(ref));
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
          if (answer.ok) {
            ref.read(generateHistoryRepositoryProvider).known.add(answer.value.pictureId);
          }
          return answer;
        },
      }),
    /** Call it once it is known whether the order was taken. */
    end: () => unanswered.delete(rawPrompt),
  };
}
