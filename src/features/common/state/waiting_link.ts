import { stateProvider } from '@/state';

/** A link that was opened while nobody was signed in. The tabs open it after the sign-in. */
export const waitingLinkProvider = stateProvider<string | undefined>(() => undefined, {
  name: 'waitingLinkProvider',
  keepAlive: 'device',
});
