import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { contestVoteRepositoryProvider } from '../data/contest_vote_repository';

/** Every kind of candy, with how many of it the signed-in person holds. */
export const contestVoteItemsProvider = asyncProvider(
  async (ref) => valueOrThrow(await ref.read(contestVoteRepositoryProvider).getVoteItems()),
  { name: 'contestVoteItemsProvider' },
);
