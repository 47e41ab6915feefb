import { loginHistoryBoxProvider } from '@/shared/services/device_providers';
import { daysFrom, daysOfWeek, startOfWeek } from '@/shared/utils/calendar_days';
import { Notifier, notifierProvider, provider, stateProvider } from '@/state';

const rookieDays = 30;

/** All days on which the signed-in person has come, as the service counts them. */
export const loginDatesProvider = stateProvider<readonly Date[] | undefined>(() => undefined, {
  name: 'loginDatesProvider',
  keepAlive: true,
});

/** When this week's login bonuses were received on this device. */
class RecentLoginHistoryList extends Notifier<readonly Date[]> {
  override build(): readonly Date[] {
    const rows = this.ref.read(loginHistoryBoxProvider).since(startOfWeek(new Date()));
    return rows.flatMap(({ loginAt }) => loginAt ?? []);
  }

  add(loginAt: Date): void {
    this.ref.read(loginHistoryBoxProvider).put({ id: 0, loginAt });
    this.state = [...this.state, loginAt];
  }
}

export const recentLoginHistoryListProvider = notifierProvider(() => new RecentLoginHistoryList(), {
  name: 'recentLoginHistoryListProvider',
});

/** For each day of this week from Monday on, whether the person came: as this device knows it until the service has said it. */
export const weeklyLoginMapProvider = provider(
  (ref) =>
    daysOfWeek(
      new Date(),
      ref.watch(loginDatesProvider) ?? ref.watch(recentLoginHistoryListProvider),
    ),
  { name: 'weeklyLoginMapProvider' },
);

/** For each of the first 30 days, whether the person came. */
export const rookieBonusLoginMapProvider = provider(
  (ref) => {
    const dates = ref.watch(loginDatesProvider) ?? [];
    return daysFrom(dates[0] ?? new Date(), rookieDays, dates);
  },
  { name: 'rookieBonusLoginMapProvider' },
);
