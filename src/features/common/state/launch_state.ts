import { stateProvider } from '@/state';

/** Whether this run has compared the versions: an update is offered once in a run. */
export const updateProvider = stateProvider(() => false, {
  name: 'updateProvider',
  keepAlive: 'device',
});
