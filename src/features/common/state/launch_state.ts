import { stateProvider } from '@/state';

/** Whether this run has compared the versions: an update is offered once per run. */
export const updateProvider = stateProvider(() => false, {
  name: 'updateProvider',
  keepAlive: 'device',
});
