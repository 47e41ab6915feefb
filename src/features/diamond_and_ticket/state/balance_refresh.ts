import { isInForeground, onReconnect, onResume } from '@/platform/app_life';
import { provider } from '@/state';
import { refillHours, timeUntilNextTicket } from '../domain/ticket_countdown';
import { asyncDiamondProvider } from './diamond_state';

/** The service has refilled the tickets by then. */
const refillTime = 15_000;

/**
 * Asks for the balance anew when tickets have come back and when the user or the connection returns.
 * All headers watch this one, so it happens once, however many there are.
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
