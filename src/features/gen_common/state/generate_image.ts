import {
  asyncDiamondProvider,
  knownBalance,
} from '@/features/diamond_and_ticket/state/diamond_state';
import type { Result } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { pictureGenerationRepositoryProvider } from '../data/picture_generation_repository';
import type { AcceptedGeneration } from '../domain/generation_request';
import type { PictureGenerationMethod } from '../domain/picture_generation_method';

/** Requests a picture, and sends the number of tickets that the person has. */
export function generateImage(
  ref: Ref,
  method: PictureGenerationMethod,
): Promise<Result<AcceptedGeneration>> {
  const heldTickets = knownBalance(ref.read(asyncDiamondProvider))?.hasTicketCount ?? 0;
  return ref.read(pictureGenerationRepositoryProvider).generateImage(method, heldTickets);
}
