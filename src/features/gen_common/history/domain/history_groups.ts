/*
 * Sorts history entries into age groups, matching each to the largest listed hour count it has
 * reached, and words the heading of a group. Groups come from the matches found, so none is empty.
 */
import type { L10n } from '@/gen_l10n/l10n';
import type { GenerateHistory } from './generate_history';

const hour = 60 * 60 * 1000;
/**
 * Must stay ascending, because the search runs from the end and takes the first count that fits.
 */
const elapsedTimes = [0, 1, 2, 3, 6, 9, 12, 15, 18, 21] as const;

/** The minimum age of a group's pictures, in hours. */
export type AppElapsedTime = (typeof elapsedTimes)[number];

export interface GenerateHistoryGroup {
  readonly elapsed: AppElapsedTime;
  readonly entries: readonly GenerateHistory[];
}

/** The groups are in the order of their first entries. */
export function historyGroups(
  entries: readonly GenerateHistory[],
  now: number,
): readonly GenerateHistoryGroup[] {
  // An entry dated after now, as with differing clocks, reaches not even 0 hours and falls back to
  // group 0.
  const elapsedOf = ({ time }: GenerateHistory) =>
    elapsedTimes.findLast((hours) => now - time.getTime() >= hours * hour) ?? 0;
  // A Set keeps the order of first insertion, which gives the groups their order.
  return [...new Set(entries.map(elapsedOf))].map((elapsed) => ({
    elapsed,
    entries: entries.filter((entry) => elapsedOf(entry) === elapsed),
  }));
}

export function elapsedTimeText(l10n: L10n, elapsed: AppElapsedTime): string {
  return elapsed === 0 ? l10n.historyRecent : l10n.nHoursAgo(String(elapsed));
}
