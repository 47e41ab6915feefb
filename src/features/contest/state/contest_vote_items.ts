import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { contestVoteRepositoryProvider } from '../data/contest_vote_repository';

/** All kinds of candy, with how many of each the signed-in person has. */
export const contestVoteItemsProvider = asyncProvider(
  async (ref) => valueOrThrow(await ref.read(contestVoteRepositoryProvider).getVoteItems()),
  { name: 'contestVoteItemsProvider' },
);
