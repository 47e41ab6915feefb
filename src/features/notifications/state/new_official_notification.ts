import { stateProvider } from '@/state';

/** Whether there is an unread official announcement. */
export const newOfficialNotificationProvider = stateProvider(() => false, {
  name: 'newOfficialNotificationProvider',
  keepAlive: true,
});
