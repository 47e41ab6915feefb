import { stateProvider } from '@/state';

/** Whether the notice of a frozen account stands before the client. */
export const isFrozenProvider = stateProvider(() => false, {
  name: 'isFrozenProvider',
  keepAlive: true,
});
