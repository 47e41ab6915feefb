import type { Post } from '@/features/post/domain/post';
import { useWatch } from '@/state/react';
import { type ContestData, isContestPeriod } from '../domain/contest_data';
import { allContestsProvider, getContestDataById } from '../state/all_contests';

interface ContestOfPost {
  /** Also absent until the contests are loaded. */
  readonly contestData: ContestData | undefined;
  readonly takesVotes: boolean;
}

/** The contest in which a post is entered. */
export function useContestOf({ contestId }: Post): ContestOfPost {
  const contestData = useWatch(allContestsProvider, ({ value }) =>
    getContestDataById(value, contestId),
  );
  return { contestData, takesVotes: contestData !== undefined && isContestPeriod(contestData) };
}
