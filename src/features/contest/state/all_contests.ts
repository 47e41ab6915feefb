import { asyncProvider } from '@/state';
import { contestsRepositoryProvider } from '../data/contests_repository';
import { type ContestData, isContestDisplayPeriod } from '../domain/contest_data';

export const allContestsProvider = asyncProvider(
  async (ref) => {
    const contests = await ref.read(contestsRepositoryProvider).getAllContests();
    if (!contests.ok) throw contests.error;
    return contests.value;
  },
  { name: 'allContestsProvider' },
);

/** The first contest whose banner is to be shown now. */
export function displayableContestData(
  contests: readonly ContestData[] | undefined,
): ContestData | undefined {
  return contests?.find(isContestDisplayPeriod);
}
