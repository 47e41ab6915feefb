import type { ComponentType } from 'react';
import type { Ref } from '@/state';
import type * as routes from './routes';
import type { StackRouter } from './stack_router';

export type RouteName = keyof typeof routes;

/** A screen to open, with its arguments. Routes carry objects and callbacks, not addresses. */
export interface AppRoute<Args = unknown> {
  readonly name: RouteName;
  readonly args: Args;
}

/** `flight` fades, while a picture that both pages show moves from its old place to the new one. */
export type Transition = 'page' | 'fade' | 'flight' | 'slideUp' | 'none';

/**
 * Resolves with whether the navigation continues. It may first open another page with `replaceAll`,
 * but must not await a push: that page would wait for the guarded one, and neither would open.
 */
export type RouteGuard = (ref: Ref, router: StackRouter) => boolean | Promise<boolean>;

// The route table has checked each page against its route; from there on they are all alike.
// biome-ignore lint/suspicious/noExplicitAny: the table holds pages of every kind of arguments
export type PageComponent = ComponentType<any>;

export interface RouteDefinition {
  readonly load: () => Promise<PageComponent>;
  readonly transition?: Transition;
  readonly guards?: readonly RouteGuard[];
}

export interface TabDefinition {
  /** The tab router's own route name. */
  readonly name: RouteName;
  readonly initial: AppRoute;
  /** The routes that open inside this tab while it is active. */
  readonly routes: ReadonlySet<RouteName>;
}

export interface RouteTable {
  readonly definitions: ReadonlyMap<RouteName, RouteDefinition>;
  /** The routes that open in the root stack. */
  readonly root: ReadonlySet<RouteName>;
  readonly tabs: readonly TabDefinition[];
  /** The page that holds the tabs. It is opened for a route that belongs to a tab. */
  readonly tabHost: AppRoute;
}
