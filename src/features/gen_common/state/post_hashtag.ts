import { stateProvider } from '@/state';

/** The hashtag that the next picture is made for; a post of it starts with it. */
export const hashtagProvider = stateProvider(() => '', {
  name: 'hashtagProvider',
  keepAlive: true,
});
