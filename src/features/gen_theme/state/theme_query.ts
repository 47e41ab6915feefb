import { stateProvider } from '@/state';

/** The text in the search field above the theme lists, shared by the Create tab and the page. */
export const themeQueryProvider = stateProvider(() => '', {
  name: 'themeQueryProvider',
  keepAlive: true,
});
