import { stateProvider } from '@/state';

/** The text of the search field above the theme lists, on the Create tab and on their own page. */
export const themeQueryProvider = stateProvider(() => '', {
  name: 'themeQueryProvider',
  keepAlive: true,
});
