import { family, stateProvider } from '@/state';

/** How many picks of a screen are still being uploaded. A request sent now would lack them. */
export const pendingPicksProvider = family((_screen: object) =>
  stateProvider(() => 0, { name: 'pendingPicksProvider' }),
);
