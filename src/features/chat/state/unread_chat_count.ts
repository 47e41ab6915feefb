import { stateProvider } from '@/state';

/** The messages of all chat rooms that wait to be read; set with each list of the rooms. */
export const unreadChatCountProvider = stateProvider(() => 0, {
  name: 'unreadChatCountProvider',
  keepAlive: true,
});
