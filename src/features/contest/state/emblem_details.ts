/*
 * Loads the contest emblems of one holder for one emblem id. The family takes both as a single
 * object, and a failed result is thrown inside the async provider, which turns it into an error.
 */
import type { EmblemHolder } from '@/features/profile/domain/emblem';
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider, family } from '@/state';
import { emblemDetailsRepositoryProvider } from '../data/emblem_details_repository';

export const emblemDetailsStateProvider = family(
  ({ emblemId, holder }: { readonly emblemId: number; readonly holder: EmblemHolder }) =>
    asyncProvider(
      async (ref) => {
        const repository = ref.read(emblemDetailsRepositoryProvider);
        return valueOrThrow(await repository.getContestEmblems(emblemId, holder));
      },
      { name: 'emblemDetailsStateProvider' },
    ),
);
