import { type Ref, stateProvider } from '@/state';

/** How many designs somebody may confirm in a day. */
export const avatarChangeLimit = 25;

/** The service's last count of confirmed designs, and the day on which it gave it. */
export const designCountProvider = stateProvider(() => ({ count: 0, day: '' }), {
  name: 'designCountProvider',
  keepAlive: true,
});

export function takeDesignCount(ref: Ref, count: number): void {
  ref.notifier(designCountProvider).set({ count, day: today() });
}

/** For a design that was just confirmed: "Remake" may be pressed before the service's next count. */
export function countDesign(ref: Ref): void {
  takeDesignCount(ref, designsToday(ref.read(designCountProvider)) + 1);
}

/** The service counts from midnight UTC. */
export function designsToday({ count, day }: { count: number; day: string }): number {
  return day === today() ? count : 0;
}

export function isAtDailyLimit(ref: Ref): boolean {
  return designsToday(ref.read(designCountProvider)) >= avatarChangeLimit;
}

function today(): string {
  return new Date().toISOString().slice(0, 10);
}
