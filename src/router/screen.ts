import type { ReactNode } from 'react';
import type { AppRoute, RouteDefinition, RouteName } from './route';
import type * as routes from './routes';

/** The route table's entry for a page with these props. */
interface Screen<Props, PropName = keyof Props> extends RouteDefinition {
  readonly load: () => Promise<(props: Props) => ReactNode>;
  /** Never set. It makes the compiler refuse optional props and arguments that the other lacks. */
  readonly propName?: (name: PropName) => PropName;
}

type Extras = Omit<RouteDefinition, 'load'>;

type ArgsOf<Route> = Route extends ((args: never) => AppRoute<infer Args>) | AppRoute<infer Args>
  ? Args
  : never;

/** A tab's router is a route without a page of its own. */
type PageRouteName = Exclude<RouteName, `${string}RouterRoute`>;

/** A page for every route. Its props are the route's arguments. */
export type Screens = { readonly [Name in PageRouteName]: Screen<ArgsOf<(typeof routes)[Name]>> };

/** Each page's code is loaded when it is first opened. */
export function screen<Props>(load: Screen<Props>['load'], extras: Extras = {}): Screen<Props> {
  let page: ((props: Props) => ReactNode) | undefined;
  // Importing it again would delay the page by a frame.
  return { load: async () => (page ??= await load()), ...extras };
}
