import { stateProvider } from '@/state';

interface MaintenanceNotice {
  /** Checks whether the service is back, and then gives the pages below back. */
  readonly recheck: () => Promise<void>;
  readonly close: () => void;
}

/** The notice that covers the client since a check has found the service closed. */
export const maintenanceNoticeProvider = stateProvider<MaintenanceNotice | undefined>(
  () => undefined,
  { name: 'maintenanceNoticeProvider', keepAlive: 'device' },
);

/** How often the picture of the maintenance screen was double-tapped. */
export const hiddenCommandProvider = stateProvider(() => 0, {
  name: 'hiddenCommandProvider',
  keepAlive: 'device',
});
