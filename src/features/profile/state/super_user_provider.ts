import { stateProvider } from '@/state';

/** Whether the signed-in user belongs to the staff; set whenever the own profile is loaded. */
export const superUserProvider = stateProvider(() => false, {
  name: 'superUserProvider',
  keepAlive: true,
});
