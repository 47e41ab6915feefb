/*
 * Serves the caller's notices as one full list, as windows of comments or mentions, and the
 * official announcements. The personal routes start from noticesOf, which fixes the receiver to
 * the signed-in user, and leave the wording of entries to the description module.
 */
import { DAY } from '../clock';
import type { App, Call } from '../http';
import { announcements } from '../seed/announcements';
import { notices } from '../world/notices';
import { requireUser } from '../world/sessions';
import { describeNotice, describeWriting } from './notice_description';

const LARGEST_WINDOW = 50;

export function register(app: App): void {
  app.get('/notification/', (call) => {
    const entries = noticesOf(call).map((notice) => describeNotice(call, notice));
    // Spreading an array into an object gives numbered keys, so two entries answer as count, 0 and
    // 1.
    return { count: entries.length, ...entries };
  });

  app.post('/notification/comments/', (call) => {
    // Returning an empty array drops a notice, so this filters and describes in one pass and lets
    // the compiler narrow the kind.
    const entries = noticesOf(call).flatMap((notice) =>
      notice.kind === 'comment' ? { id: notice.id, ...describeWriting(call, notice) } : [],
    );
    return { comments: windowOf(call, entries) };
  });

  app.post('/notification/mentions/', (call) => {
    const entries = noticesOf(call).flatMap((notice) =>
      notice.kind === 'captionMention' || notice.kind === 'commentMention'
        ? { ...describeWriting(call, notice), is_comment: notice.kind === 'commentMention' }
        : [],
    );
    return { mentions: windowOf(call, entries) };
  });

  app.get('/notification/official/', (call) => {
    requireUser(call);
    const { clock, startedAt } = call.world;
    const address = (link: string | null) => (link === null ? null : call.origin + link);
    // Times count back from the start of the world, not from now. An announcement dated ahead of
    // the clock stays out until the clock reaches it.
    const entries = announcements
      .map(({ daysAgo, ...announcement }) => ({
        ...announcement,
        link_en: address(announcement.link_en),
        link_ja: address(announcement.link_ja),
        time: new Date(startedAt - daysAgo * DAY).toISOString(),
      }))
      .filter(({ time }) => Date.parse(time) <= clock.now());
    return { count: entries.length, ...entries };
  });
}

function noticesOf(call: Call) {
  return notices(call.world).of(requireUser(call).id);
}

/**
 * Start counts within the entries already filtered by kind. A start of 100 and a number of 80 give
 * the entries 100 to 149.
 */
function windowOf<T>({ form }: Call, entries: readonly T[]): readonly T[] {
  const start = form.integer('start');
  return entries.slice(start, start + Math.min(form.integer('number'), LARGEST_WINDOW));
}
