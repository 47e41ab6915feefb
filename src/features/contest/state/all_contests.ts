/*
 * Loads all contests through the repository and picks single ones out of the loaded list. Both
 * lookups accept undefined, so a caller can pass the provider's value before it is there and gets
 * undefined back.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { contestsRepositoryProvider } from '../data/contests_repository';
import { type ContestData, isContestDisplayPeriod } from '../domain/contest_data';

export const allContestsProvider = asyncProvider(
  async (ref) => valueOrThrow(await ref.read(contestsRepositoryProvider).getAllContests()),
  { name: 'allContestsProvider' },
);

/** The first contest whose banner is to be shown now. */
export function displayableContestData(
  contests: readonly ContestData[] | undefined,
): ContestData | undefined {
  return contests?.find(isContestDisplayPeriod);
}

/**
 * An unknown id gives undefined, just as a list that is not loaded does.
 */
export function getContestDataById(
  contests: readonly ContestData[] | undefined,
  contestId: string,
): ContestData | undefined {
  return contests?.find(({ id }) => id === contestId);
}
