import type { ComponentType } from 'react';
import type { Ref } from '@/state';
import type * as routes from './routes';
import type { StackRouter } from './stack_router';

export type RouteName = keyof typeof routes;

/** A screen to open, with what it needs. Routes carry objects and callbacks, not addresses. */
export interface AppRoute<Args = unknown> {
  readonly name: RouteName;
  readonly args: Args;
}

/** `flight` fades, while a picture that both pages show flies from its place on one to the other. */
export type Transition = 'page' | 'fade' | 'flight' | 'slideUp' | 'none';

/**
 * Answers whether the navigation goes on. It may first put another page in its place with
 * `replaceAll`, but never waits for a push: that page would wait for the guarded one in turn.
 */
export type RouteGuard = (ref: Ref, router: StackRouter) => boolean | Promise<boolean>;

// The route table has checked each page against its route; from there on they are all alike.
// biome-ignore lint/suspicious/noExplicitAny: the table holds pages of every kind of arguments
export type PageComponent = ComponentType<any>;

export interface RouteDefinition {
  readonly load: () => Promise<PageComponent>;
  readonly transition?: Transition;
  readonly guards?: readonly RouteGuard[];
  /** People type or put something together here, and only they may throw it away. */
  readonly isForm?: boolean;
}

export interface TabDefinition {
  /** The tab router's own route name. */
  readonly name: RouteName;
  readonly initial: AppRoute;
  /** The routes that open inside this tab while it shows. */
  readonly routes: ReadonlySet<RouteName>;
}

export interface RouteTable {
  readonly definitions: ReadonlyMap<RouteName, RouteDefinition>;
  /** The routes that the root stack takes. */
  readonly root: ReadonlySet<RouteName>;
  readonly tabs: readonly TabDefinition[];
  /** The page that shows the tabs: it is opened for a route that only a tab takes. */
  readonly tabHost: AppRoute;
}
