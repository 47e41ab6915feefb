import { type Ref, stateProvider } from '@/state';

/** How many designs somebody may confirm in a day. */
export const avatarChangeLimit = 25;

/** How many they have confirmed today, as the service last said. */
export const avatarChangeTimesProvider = stateProvider(() => 0, {
  name: 'avatarChangeTimesProvider',
  keepAlive: true,
});

export function isAtDailyLimit(ref: Ref): boolean {
  return ref.read(avatarChangeTimesProvider) >= avatarChangeLimit;
}
