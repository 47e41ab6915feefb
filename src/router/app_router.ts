import { canReloadPage } from '@/platform/app_life';
import type { Ref } from '@/state';
import { Observable } from './observable';
import { Overlay } from './overlay';
import type { AppRoute, RouteTable } from './route';
import { StackRouter } from './stack_router';

/** The page stacks of the client, or of its floating window. Both use the same route table. */
export class AppRouter extends Observable {
  readonly root: StackRouter;
  readonly overlay: Overlay;
  /** The floating window that was opened last. */
  #window: AppRouter | undefined;
  static #lastId = 0;

  constructor(
    readonly table: RouteTable,
    readonly ref: Ref,
    /** The client below a floating window; undefined in the client itself. */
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

  /** The client's own router, also when called from its floating window. */
  get client(): AppRouter {
    return this.host ?? this;
  }

  /**
   * Whether this is a floating window that has closed. Only the page below the hosted one is left.
   */
  get hasClosed(): boolean {
    return this.host !== undefined && this.root.pages.length <= 1;
  }

  /**
   * Restarts the client with these pages, and closes the floating window. Either stays as it is, as
   * far up as it holds unsaved work.
   */
  async restart(routes: readonly AppRoute[]): Promise<void> {
    const { client } = this;
    client.#window?.root.popToRoot();
    if (client.root.hasUnsavedWork) client.root.popToRoot();
    else await client.start(routes);
  }

  /**
   * Reloads the whole client, for code that a new release has replaced or that the browser doesn't
   * ask for again. False if that would discard unsaved work, or if the client can't be reached.
   */
  async reload(): Promise<boolean> {
    const canReload = await canReloadPage();
    if (!canReload || this.client.root.hasUnsavedWork || this.windowHasUnsavedWork) return false;
    location.reload();
    return true;
  }

  /** Whether the floating window holds unsaved work, which another window would discard. */
  get windowHasUnsavedWork(): boolean {
    return this.client.#window?.root.hasUnsavedWork ?? false;
  }

  /** Handles Back: the browser's, the phone's and the swipe. False if nothing is left to close. */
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
