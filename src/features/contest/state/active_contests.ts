/*
 * Loads the active contests and picks the one to use from them.
 */
import { valueOrThrow } from '@/shared/domain/result';
import { asyncProvider } from '@/state';
import { contestsRepositoryProvider } from '../data/contests_repository';
import type { ContestData } from '../domain/contest_data';

/**
 * `valueOrThrow` makes a failed result throw, so the provider's function rejects instead of
 * returning the failure as data.
 */
export const activeContestsProvider = asyncProvider(
  async (ref) => valueOrThrow(await ref.read(contestsRepositoryProvider).getActiveContests()),
  { name: 'activeContestsProvider' },
);

/** The first active contest that has started. */
export function activeContestData(
  contests: readonly ContestData[] | undefined,
): ContestData | undefined {
  // The order of the list decides, not the latest start. The result is undefined while the list is
  // absent or no contest has started; a start at this very millisecond doesn't count yet.
  return contests?.find(({ startDate }) => startDate.getTime() < Date.now());
}
