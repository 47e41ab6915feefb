import { createContext, useContext } from 'react';

export const PageVisibility = createContext(true);

/** Whether the page can be seen: not behind another page and in the tab that shows. */
export function usePageIsVisible(): boolean {
  return useContext(PageVisibility);
}
