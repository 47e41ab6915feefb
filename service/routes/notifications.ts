import { DAY } from '../clock';
import type { App } from '../http';
import { announcements } from '../seed/announcements';
import { requireUser } from '../world/sessions';

export function register(app: App): void {
  app.get('/notification/official/', (call) => {
    requireUser(call);
    const { clock, startedAt } = call.world;
    const address = (link: string | null) => (link === null ? null : call.origin + link);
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
