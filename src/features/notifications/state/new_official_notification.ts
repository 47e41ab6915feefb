import { stateProvider } from '@/state';

/** Whether an official announcement waits to be read. */
export const newOfficialNotificationProvider = stateProvider(() => false, {
  name: 'newOfficialNotificationProvider',
  keepAlive: true,
});
