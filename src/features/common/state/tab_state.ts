import { Listeners } from '@/platform/listeners';
import { provider } from '@/state';
import type { TabName } from '../domain/tab_layout';

/** The name of a tab, each time the user comes back to it. */
export const selectedNextTabStreamProvider = provider(() => new Listeners<TabName>(), {
  name: 'selectedNextTabStreamProvider',
  keepAlive: true,
});
