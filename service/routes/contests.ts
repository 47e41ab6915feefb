/*
 * Lists the running contests, the full set of contests and the caller's vote items, each in the
 * field names that clients read.
 */
import type { App, Call } from '../http';
import type { VoteItem } from '../seed/contests';
import { type Contest, contests } from '../world/contests';
import { requireUser } from '../world/sessions';

export function register(app: App): void {
  app.get('/contest/contests/active_contests/', (call) => {
    // The user isn't needed for the answer; the call only turns away requests without a session.
    requireUser(call);
    return contests(call.world).active().map(describeContest);
  });

  app.get('/contest/contests/all_contests/', (call) => {
    requireUser(call);
    return contests(call.world).all.map(describeContest);
  });

  app.get('/contest/user-vote-items/', (call) =>
    contests(call.world)
      .itemsOf(requireUser(call).id)
      .map((item) => describeVoteItem(call, item)),
  );
}

/**
 * The quantity belongs to one user's holding, not to the kind of item, so the caller has to join
 * it on.
 */
export function describeVoteItem(call: Call, item: VoteItem & { readonly quantity: number }) {
  const { id, name, color, point, quantity } = item;
  return { id, name, s3: call.fileUrl(`/candy/${color}.webp`), point, quantity };
}

function describeContest({ id, name, period, entries, display }: Contest) {
  // Gives UTC text, so a time of 0 becomes 1970-01-01T00:00:00.000Z. An invalid time throws.
  const text = (time: number) => new Date(time).toISOString();
  return {
    id,
    name,
    start_date: text(period.start),
    end_date: text(period.end),
    entry_start_date: text(entries.start),
    entry_end_date: text(entries.end),
    display_start_date: text(display.start),
    display_end_date: text(display.end),
  };
}
