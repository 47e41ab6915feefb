import { createContext, useContext } from 'react';
import type { OverlayHandle } from '@/router';
import { stateProvider } from '@/state';

/** The open floating window. There is at most one. */
export const showingOverlayEntryProvider = stateProvider<OverlayHandle | undefined>(
  () => undefined,
  { name: 'showingOverlayEntryProvider', keepAlive: true },
);

/** Identifies what the window shows, so that the same thing is never opened twice. */
export const currentPIPViewKey = stateProvider<string | undefined>(() => undefined, {
  name: 'currentPIPViewKey',
  keepAlive: true,
});

/** Whether the window is small, as opposed to as large as the screen. */
export const isFloatingPIPViewProvider = stateProvider(() => true, {
  name: 'isFloatingPIPViewProvider',
});

export const InPIPView = createContext(false);

/** Whether the component is in the floating window, where it may be simplified. */
export function useIsInPIPView(): boolean {
  return useContext(InPIPView);
}
