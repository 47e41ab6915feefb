import { createContext, useContext } from 'react';

export const PageVisibility = createContext(true);

/** Whether the page is visible: not covered by another page, and in the active tab. */
export function usePageIsVisible(): boolean {
  return useContext(PageVisibility);
}
