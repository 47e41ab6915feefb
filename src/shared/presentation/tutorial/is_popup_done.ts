import { stateProvider } from '@/state';

/** Whether the launch's pop-ups are done: the Create tab's tutorial waits for it. */
export const isPopupDoneProvider = stateProvider(() => false, {
  name: 'isPopupDoneProvider',
  keepAlive: true,
});
