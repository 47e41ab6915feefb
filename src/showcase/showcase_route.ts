import type { AppRoute, RouteName } from '@/router';

export type ShowcasePageName = 'Showcase' | 'FloatingPage' | 'MasonryPage';

/** The showcase's router has a table of its own, whose names the client's does not know. */
export function showcaseRoute(name: ShowcasePageName, args: object = {}): AppRoute {
  return { name: name as RouteName, args };
}
