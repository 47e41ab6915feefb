/*
 * Stores the times of contest bonuses in a box on the device and mirrors this week's in memory.
 * The box is read when the state is built; add writes to both, so that watchers see a new bonus
 * without another read.
 */
import { contestBonusHistoryBoxProvider } from '@/shared/services/device_providers';
import { startOfWeek } from '@/shared/utils/calendar_days';
import { Notifier, notifierProvider } from '@/state';

/** When this week's contest bonuses were received on this device. */
class RecentContestBonusHistoryList extends Notifier<readonly Date[]> {
  override build(): readonly Date[] {
    const rows = this.ref.read(contestBonusHistoryBoxProvider).since(startOfWeek(new Date()));
    // A row without a time becomes an empty array, which flatMap drops.
    return rows.flatMap(({ bonusAt }) => bonusAt ?? []);
  }

  add(bonusAt: Date): void {
    this.ref.read(contestBonusHistoryBoxProvider).put({ id: 0, bonusAt });
    this.state = [...this.state, bonusAt];
  }
}

export const recentContestBonusHistoryListProvider = notifierProvider(
  () => new RecentContestBonusHistoryList(),
  { name: 'recentContestBonusHistoryListProvider' },
);
