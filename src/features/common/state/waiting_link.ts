import { stateProvider } from '@/state';

/** A link that came while nobody was signed in: the tab shell opens it. */
export const waitingLinkProvider = stateProvider<string | undefined>(() => undefined, {
  name: 'waitingLinkProvider',
  keepAlive: 'device',
});
