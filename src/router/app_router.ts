import type { Ref } from '@/state';
import { Observable } from './observable';
import { Overlay } from './overlay';
import type { AppRoute, RouteTable } from './route';
import { StackRouter } from './stack_router';

/** The stacks of pages of the client, or of its floating window, over the one route table. */
export class AppRouter extends Observable {
  readonly root: StackRouter;
  readonly overlay: Overlay;
  /** The floating window that was opened last. */
  #window: AppRouter | undefined;
  static #lastId = 0;

  constructor(
    readonly table: RouteTable,
    readonly ref: Ref,
    /** The client that a floating window lies over; nothing in the client itself. */
    readonly host?: AppRouter,
  ) {
    super();
    if (host) host.#window = this;
    this.root = new StackRouter(this, table.root);
    this.overlay = new Overlay(this);
  }

  start(routes: readonly AppRoute[]): Promise<void> {
    return this.root.start(routes);
  }

  /** The client itself, also for a page in its floating window. */
  get client(): AppRouter {
    return this.host ?? this;
  }

  /** Whether it is a floating window that has closed: all is gone but the page under the hosted one. */
  get hasClosed(): boolean {
    return this.host !== undefined && this.root.pages.length <= 1;
  }

  /** Begins the client anew, also for a page in the floating window, which closes. */
  restart(routes: readonly AppRoute[]): Promise<void> {
    const { client } = this;
    client.#window?.root.popToRoot();
    return client.start(routes);
  }

  /** Whether there is a form that beginning anew would throw away. */
  get hasForm(): boolean {
    return this.client.root.hasForm || this.windowHasForm;
  }

  /** The same for the floating window alone, which another one would close. */
  get windowHasForm(): boolean {
    return this.client.#window?.root.hasForm ?? false;
  }

  /** The one way back: the browser's, the phone's and the swipe. False: nothing is left to close. */
  back(): boolean {
    return this.overlay.back() || this.root.back();
  }

  get backSteps(): number {
    return this.overlay.backSteps + this.root.backSteps;
  }

  nextId(): number {
    AppRouter.#lastId += 1;
    return AppRouter.#lastId;
  }
}
