import { stateProvider } from '@/state';

/** Whether all pop-ups of the launch were closed. The Create tab's tutorial waits for it. */
export const isPopupDoneProvider = stateProvider(() => false, {
  name: 'isPopupDoneProvider',
  keepAlive: true,
});
