import { stateProvider } from '@/state';

/** The hashtag for which the next picture is made; its post starts with it. */
export const hashtagProvider = stateProvider(() => '', {
  name: 'hashtagProvider',
  keepAlive: true,
});
