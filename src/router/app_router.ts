import { canReloadPage } from '@/platform/app_life';
import { hasUnsentDraft } from '@/shared/model/unsent_drafts';
import type { Ref } from '@/state';
import { Observable } from './observable';
import { Overlay } from './overlay';
import type { AppRoute, RouteTable } from './route';
import { StackRouter } from './stack_router';
import type { TabsRouter } from './tabs_router';

/** The page stacks of the client, or of its floating window. Both use the same route table. */
export class AppRouter extends Observable {
  readonly root: StackRouter;
  readonly overlay: Overlay;
  /** The floating window that was opened last. */
  #window: AppRouter | undefined;
  /** Actions that wait until their sheet has closed. */
  #waiting = 0;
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

  /** The client's tabs, once its person has logged in. */
  get tabs(): TabsRouter | undefined {
    return this.client.root.pages[0]?.life.tabs;
  }

  /** Has the client begin anew, and closes the floating window. */
  replaceAll(routes: readonly AppRoute[]): Promise<void> {
    const { client } = this;
    client.#window?.root.popToRoot(() => false);
    return client.start(routes);
  }

  /**
   * The same for what comes from outside: does nothing if a form was touched in the client, and leaves
   * one open that was touched in the floating window.
   */
  async restart(routes: readonly AppRoute[]): Promise<void> {
    const { client } = this;
    if (client.root.hasTouchedForm) return;
    client.#window?.root.popToRoot();
    await client.start(routes);
  }

  /**
   * Reloads the whole client, for code that a new release has replaced or that the browser doesn't
   * ask for again. False if the client can't be reached, or if its user keeps what they have written.
   */
  async reload(mayLoseForms: () => boolean | Promise<boolean>): Promise<boolean> {
    if (!(await canReloadPage())) return false;
    if (this.hasUnsentWork && !(await mayLoseForms())) return false;
    location.reload();
    return true;
  }

  /** Whether anything was written or chosen, here or elsewhere, that would not outlive a reload. */
  get hasUnsentWork(): boolean {
    return this.client.root.hasTouchedForm || this.windowHasTouchedForm || hasUnsentDraft(this.ref);
  }

  /** Whether a form was touched in the floating window, which another one would close. */
  get windowHasTouchedForm(): boolean {
    return this.client.#window?.root.hasTouchedForm ?? false;
  }

  /** Handles Back: the browser's, the phone's and the swipe. False if nothing is left to close. */
  back(): boolean {
    return this.overlay.back() || this.root.back();
  }

  get backSteps(): number {
    return this.overlay.backSteps + this.root.backSteps + this.#waiting;
  }

  /**
   * Acts once a sheet has had the time to close, in milliseconds. What the action opens takes over the
   * sheet's history entry, as some browsers skip one that is added long after the tap.
   */
  actLater(act: () => void, time: number): void {
    this.#waiting += 1;
    setTimeout(() => {
      this.#waiting -= 1;
      this.changed();
      act();
    }, time);
  }

  nextId(): number {
    AppRouter.#lastId += 1;
    return AppRouter.#lastId;
  }
}
