import { stateProvider } from '@/state';

/** Whether this run has compared the versions: an update is offered once in a run. */
export const updateProvider = stateProvider(() => false, {
  name: 'updateProvider',
  keepAlive: 'device',
});

/** Whether the launch's pop-ups are done: the Create tab's tutorial waits for it. */
export const isPopupDoneProvider = stateProvider(() => false, {
  name: 'isPopupDoneProvider',
  keepAlive: true,
});
