import { stateProvider } from '@/state';

/** False while the maintenance screen is open because a check has found the service closed. */
export const notInMaintenanceProvider = stateProvider(() => true, {
  name: 'notInMaintenanceProvider',
  keepAlive: 'device',
});

/** How often the picture of the maintenance screen was double-tapped. */
export const hiddenCommandProvider = stateProvider(() => 0, {
  name: 'hiddenCommandProvider',
  keepAlive: 'device',
});
