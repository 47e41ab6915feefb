import { loginHistoryBoxProvider } from '@/shared/services/device_providers';
import { daysFrom, daysOfWeek, startOfWeek } from '@/shared/utils/calendar_days';
import { Notifier, notifierProvider, provider, stateProvider } from '@/state';

const rookieDays = 30;

/** All days on which the signed-in person logged in, according to the service. */
export const loginDatesProvider = stateProvider<readonly Date[] | undefined>(() => undefined, {
  name: 'loginDatesProvider',
  keepAlive: true,
});

/** The days of this week on which login bonuses were received on this device. */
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

/**
 * For each day of this week, Monday first, whether the person logged in. Until the service has
 * answered, only the logins on this device are known.
 */
export const weeklyLoginMapProvider = provider(
  (ref) =>
    daysOfWeek(
      new Date(),
      ref.watch(loginDatesProvider) ?? ref.watch(recentLoginHistoryListProvider),
    ),
  { name: 'weeklyLoginMapProvider' },
);

/** For each of the first 30 days, whether the person logged in. */
export const rookieBonusLoginMapProvider = provider(
  (ref) => {
    const dates = ref.watch(loginDatesProvider) ?? [];
    return daysFrom(dates[0] ?? new Date(), rookieDays, dates);
  },
  { name: 'rookieBonusLoginMapProvider' },
);
