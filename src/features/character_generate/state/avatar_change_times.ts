import { type Ref, stateProvider } from '@/state';

/** How many designs somebody may confirm in a day. */
export const avatarChangeLimit = 25;

/** How many designs were confirmed today, according to the service's last answer. */
export const avatarChangeTimesProvider = stateProvider(() => 0, {
  name: 'avatarChangeTimesProvider',
  keepAlive: true,
});

export function isAtDailyLimit(ref: Ref): boolean {
  return ref.read(avatarChangeTimesProvider) >= avatarChangeLimit;
}
