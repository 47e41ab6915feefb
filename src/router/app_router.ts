import type { Ref } from '@/state';
import { Observable } from './observable';
import { Overlay } from './overlay';
import type { AppRoute, RouteTable } from './route';
import { StackRouter } from './stack_router';

/** The stacks of pages of the client, or of its floating window, over the one route table. */
export class AppRouter extends Observable {
  readonly root: StackRouter;
  readonly overlay: Overlay;
  static #lastId = 0;

  constructor(
    readonly table: RouteTable,
    readonly ref: Ref,
    /** The client that a floating window lies over; nothing in the client itself. */
    readonly host?: AppRouter,
  ) {
    super();
    this.root = new StackRouter(this, table.root);
    this.overlay = new Overlay(this);
  }

  start(routes: readonly AppRoute[]): Promise<void> {
    return this.root.start(routes);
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
