import { createContext, useContext } from 'react';
import type { OverlayHandle } from '@/router';
import { stateProvider } from '@/state';

/** The floating window that is open; there is one at most. */
export const showingOverlayEntryProvider = stateProvider<OverlayHandle | undefined>(
  () => undefined,
  { name: 'showingOverlayEntryProvider', keepAlive: true },
);

/** What the window was opened for, so that the same thing is never floated twice. */
export const currentPIPViewKey = stateProvider<string | undefined>(() => undefined, {
  name: 'currentPIPViewKey',
  keepAlive: true,
});

/** Whether the window is small, or as large as the screen. */
export const isFloatingPIPViewProvider = stateProvider(() => true, {
  name: 'isFloatingPIPViewProvider',
});

export const InPIPView = createContext(false);

/** Whether the screen is shown in the floating window, where it may draw itself more plainly. */
export function useIsInPIPView(): boolean {
  return useContext(InPIPView);
}
