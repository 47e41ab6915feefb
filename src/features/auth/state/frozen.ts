import { stateProvider } from '@/state';

/** Whether the notice of a frozen account is open. */
export const isFrozenProvider = stateProvider(() => false, {
  name: 'isFrozenProvider',
  keepAlive: true,
});
