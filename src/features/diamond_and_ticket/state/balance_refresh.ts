import { isInForeground, onReconnect, onResume } from '@/platform/app_life';
import { provider } from '@/state';
import { refillHours, timeUntilNextTicket } from '../domain/ticket_countdown';
import { asyncDiamondProvider } from './diamond_state';

/** How long after the hour the service has refilled the tickets for certain. */
const refillTime = 15_000;

/**
 * Refetches the balance when tickets were refilled, and when the user or the connection comes back.
 * All headers watch this provider, so it happens once however many there are.
 */
export const balanceRefreshProvider = provider(
  (ref) => {
    const refresh = () => ref.invalidate(asyncDiamondProvider);
    let timer: ReturnType<typeof setTimeout>;
    const waitForTicket = () => {
      timer = setTimeout(
        () => {
          if (isInForeground()) refresh();
          waitForTicket();
        },
        timeUntilNextTicket(Date.now() - refillTime, refillHours),
      );
    };
    waitForTicket();
    const stops = [onResume(refresh), onReconnect(refresh)];
    ref.onDispose(() => {
      clearTimeout(timer);
      for (const stop of stops) stop();
    });
  },
  { name: 'balanceRefreshProvider' },
);
