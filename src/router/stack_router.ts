import type { ReactNode } from 'react';
import type { AppRouter } from './app_router';
import { BuildContext } from './build_context';
import type { LayerForm } from './layer_form';
import { loadPage } from './load_page';
import { Observable } from './observable';
import type { AppRoute, PageComponent, RouteName, Transition } from './route';
import { isSameRoute } from './same_route';
import {
  type ModalEntry,
  type ModalOptions,
  type PageEntry,
  PageLife,
  type StackEntry,
} from './stack_entry';

export interface ModalHandle<T> {
  /** Resolves when it is closed, with the value that `close` was given. */
  readonly closed: Promise<T | undefined>;
  close(result?: T): void;
}

/**
 * A page that intercepts Back does so any number of times, but history entries are only added after a
 * tap: this many last until then.
 */
const keptSteps = 3;

/** A stack of pages, with the dialogs and sheets that were opened over each. */
export class StackRouter extends Observable {
  entries: readonly StackEntry[] = [];
  readonly #results = new Map<number, (result: unknown) => void>();
  /** Pages that are loading. Removing one from here cancels its opening. */
  readonly #openings = new Set<Opening>();
  /** Settles when the stack's initial pages are there. */
  #started: Promise<void> | undefined;
  /** Bumped at each start: an earlier start that is still loading is then outdated. */
  #clearings = 0;

  constructor(
    readonly app: AppRouter,
    private readonly routes: ReadonlySet<RouteName>,
    /** The page that holds this tab; undefined for the root. */
    private readonly host?: PageLife,
  ) {
    super();
  }

  private get parent(): StackRouter | undefined {
    return this.host?.stack;
  }

  get pages(): readonly PageEntry[] {
    return this.entries.filter(isLivePage);
  }

  get top(): PageEntry | undefined {
    return this.pages.at(-1);
  }

  /** Whether its user has written or chosen anything in a page or dialog, in any tab. */
  get hasTouchedForm(): boolean {
    return this.entries.some((entry) => contains(entry, isTouched));
  }

  /** Opens a page and resolves with its result; with undefined if a guard stops it. */
  push<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#landing(route.name).#open(route, 'push') as Promise<T | undefined>;
  }

  /** Opens a page in this very stack, whatever tab is active, and without its guards. */
  pushPlain<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#open(route, 'pushPlain') as Promise<T | undefined>;
  }

  /** Replaces the top page. */
  replace<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#landing(route.name).#open(route, 'replace') as Promise<T | undefined>;
  }

  /** Closes all pages, whatever was written there, and the floating window. Then opens these. */
  replaceAll(routes: readonly AppRoute[]): Promise<void> {
    return this.app.replaceAll(routes);
  }

  start(routes: readonly AppRoute[]): Promise<void> {
    this.#openings.clear();
    const clearing = ++this.#clearings;
    // A guard may start the stack again, and must not do so before `#started` is set.
    this.#started = Promise.resolve().then(() => this.#begin(routes, clearing));
    return this.#started;
  }

  canPop(): boolean {
    return this.pages.length > 1 || (this.parent?.canPop() ?? false);
  }

  /** Whether the page or dialog has a page below it. */
  canClose(id: number): boolean {
    return this.has(id) && this.pages[0]?.id !== id;
  }

  /**
   * Closes the pages above the last one that passes the test, or above the first. Forms that `stays`
   * accepts stay, with all that lies below them: by default, all that their user has touched.
   */
  popUntil(test: (route: AppRoute) => boolean, stays: FormTest = isTouched): void {
    const { pages } = this;
    const kept = pages.findLastIndex((page) => test(page.route));
    this.#closeAbove(pages[Math.max(kept, 0)], stays);
  }

  popToRoot(stays?: FormTest): void {
    this.popUntil(() => false, stays);
  }

  showModal<T>(render: () => ReactNode, options: ModalOptions = {}): ModalHandle<T> {
    const id = this.app.nextId();
    const closed = new Promise<T | undefined>((resolve) => {
      this.#results.set(id, resolve as (result: unknown) => void);
    });
    const context = new BuildContext(this, id);
    const entry: ModalEntry = { kind: 'modal', id, phase: 'entering', context, render, options };
    this.#show(entry, []);
    return { closed, close: (result) => this.close(id, result) };
  }

  /** Closes one page or dialog, wherever it is in the stack. An only page stays. */
  close(id: number, result?: unknown): void {
    const { pages } = this;
    if (!this.has(id) || (pages.length === 1 && pages[0]!.id === id)) return;
    this.#settleResult(id, result);
    this.#leave(this.#withDialogs(id));
  }

  /** Loads a page's code again and renders it anew. Rejects if it can't be loaded. */
  async reload({ id, route }: PageEntry): Promise<void> {
    const Page = await this.app.table.definitions.get(route.name)!.load();
    this.entries = this.entries.map((entry) => (entry.id === id ? { ...entry, Page } : entry));
    this.changed();
  }

  /** Handles Back, the system's and the button's; returns false if there is nothing to go back to. */
  back(): boolean {
    const top = this.entries.findLast(takesBack);
    if (top === undefined) return false;
    if (top.context.refusesBack) return true;
    const coming = this.#coming.at(-1);
    if (coming !== undefined) {
      this.#endOpening(coming);
      return true;
    }
    if (top.kind === 'modal') {
      if (top.options.backCloses !== false) this.close(top.id);
      return true;
    }
    if (top.life.tabs?.activeStack.back()) return true;
    // A first page intercepts Back to keep a browser in the client. The phone's shell may leave it.
    const canPop = this.canPop();
    if ([...top.life.interceptors].some((intercept) => intercept())) return canPop;
    if (this.pages.length <= 1) return false;
    this.close(top.id);
    return true;
  }

  /** Whether a page or dialog is opening or closing: a tap now was meant for what it covers. */
  get isMoving(): boolean {
    return this.#openings.size > 0 || this.entries.some(({ phase }) => phase !== 'shown');
  }

  /**
   * How many times in a row Back would do something here. A page counts from the tap that asks for it,
   * as some browsers skip a history entry that is added only once it has loaded.
   */
  get backSteps(): number {
    const { pages } = this;
    const layers = this.entries.filter(takesBack).length + this.#coming.length;
    const isKept = pages.some(({ life }) => life.interceptors.size > 0);
    return pages.reduce(
      (steps, { life }) => steps + (life.tabs?.activeStack.backSteps ?? 0),
      Math.max(layers - 1, 0) + (isKept ? keptSteps : 0),
    );
  }

  has(id: number): boolean {
    const isOver = this.host?.mounted === false;
    return !isOver && this.entries.some((entry) => entry.id === id && entry.phase !== 'leaving');
  }

  /** Whether no other page, dialog or tab covers this one. */
  isOnTop(id: number): boolean {
    const top = this.entries.findLast(({ phase }) => phase !== 'leaving');
    return top?.id === id && this.isInSight;
  }

  /** Whether this is the root or the active tab, and no page or dialog covers the tabs. */
  private get isInSight(): boolean {
    return this.host?.showsTab(this) ?? true;
  }

  /** Whether it is open, and no other page or tab covers it. */
  isCurrent(id: number): boolean {
    const place = this.entries.findIndex((entry) => entry.id === id);
    const isCovered = this.entries.slice(place + 1).some(isLivePage);
    return this.has(id) && !isCovered && (this.host?.leadsTo(this) ?? true);
  }

  /** A layer has finished moving in or out. Removes what is leaving, up to this layer. */
  settled(id: number): void {
    const index = this.entries.findIndex((entry) => entry.id === id);
    if (index < 0) return;
    this.entries = this.entries
      .filter((other, place) => place > index || other.phase !== 'leaving')
      .map((other) => (other.id === id ? { ...other, phase: 'shown' } : other));
    this.changed();
  }

  /** Removes at once what is leaving, here and in the active tab. */
  finishLeaving(): void {
    this.top?.life.tabs?.activeStack.finishLeaving();
    this.entries = this.entries.filter(({ phase }) => phase !== 'leaving');
    this.changed();
  }

  /** The pages that are loading and will lie above the others. */
  get #coming(): readonly Opening[] {
    return [...this.#openings].filter(({ replaced }) => replaced === undefined);
  }

  /** The innermost stack in sight that accepts the route: a tab's own, or the root. */
  #landing(name: RouteName): StackRouter {
    let innermost: StackRouter = this;
    for (let tabs = this.top?.life.tabs; tabs !== undefined; tabs = innermost.top?.life.tabs) {
      innermost = tabs.activeStack;
    }
    for (let stack: StackRouter | undefined = innermost; stack; stack = stack.parent) {
      if (stack.isInSight && stack.routes.has(name)) return stack;
    }
    return this;
  }

  async #begin(routes: readonly AppRoute[], clearing: number): Promise<void> {
    let isFirst = true;
    for (const route of routes) {
      const opened = await this.#prepare(route);
      if (opened === undefined || clearing !== this.#clearings) return;
      const entry = this.#createPage(opened, isFirst && this.entries.length > 0 ? 'fade' : 'none');
      this.#show(entry, isFirst ? this.entries : []);
      isFirst = false;
    }
  }

  async #open(route: AppRoute, how: WayIn): Promise<unknown> {
    // A second press while the page is still loading asks for the same page.
    const twin = [...this.#openings].find((opening) => isSameRoute(opening.route, route));
    const shown = await (twin ?? this.#queue(route, how)).shown;
    return shown?.closed;
  }

  /** Pages load in parallel, and are shown in the order in which they were requested. */
  #queue(route: AppRoute, how: WayIn): Opening {
    const replaced = how === 'replace' ? this.top : undefined;
    const earlier = [...this.#openings].map(({ shown }) => shown);
    const turn = Promise.allSettled([this.#started, ...earlier]);
    const ready = how === 'pushPlain' ? this.#load(route) : this.#prepare(route);
    const shown = Promise.all([ready, turn])
      .then(([opened]) => {
        if (!this.#openings.delete(opening) || opened === undefined) return undefined;
        const entry = this.#createPage(opened, how === 'pushPlain' ? 'page' : undefined);
        const closed = new Promise<unknown>((resolve) => this.#results.set(entry.id, resolve));
        this.#show(entry, replaced === undefined ? [] : this.#withDialogs(replaced.id));
        return { closed };
      })
      .finally(() => this.#endOpening(opening));
    const opening: Opening = { route, replaced, shown };
    this.#openings.add(opening);
    this.changed();
    this.app.changed();
    return opening;
  }

  /** Cancels it if its page is still loading. */
  #endOpening(opening: Opening): void {
    this.#openings.delete(opening);
    this.changed();
    this.app.changed();
  }

  async #prepare(route: AppRoute): Promise<OpenedRoute | undefined> {
    const { table, ref } = this.app;
    let opened = route;
    let pendingTab: PageLife['pendingTab'];
    if (!this.routes.has(route.name)) {
      const tab =
        this.parent === undefined
          ? table.tabs.find((tab) => tab.name === route.name || tab.routes.has(route.name))
          : undefined;
      if (tab === undefined) throw new Error(`No stack takes the route ${route.name}`);
      opened = table.tabHost;
      pendingTab = { name: tab.name, route: tab.name === route.name ? tab.initial : route };
    }
    for (const guard of table.definitions.get(opened.name)?.guards ?? []) {
      if (!(await guard(ref, this))) return undefined;
    }
    return { ...(await this.#load(opened)), pendingTab };
  }

  async #load(route: AppRoute): Promise<OpenedRoute> {
    const definition = this.app.table.definitions.get(route.name);
    if (definition === undefined) throw new Error(`There is no page for the route ${route.name}`);
    return { route, transition: definition.transition, Page: await loadPage(definition.load) };
  }

  #createPage(opened: OpenedRoute, transition?: Transition): PageEntry {
    const id = this.app.nextId();
    const life = new PageLife(this, id);
    life.pendingTab = opened.pendingTab;
    const style = transition ?? opened.transition ?? 'page';
    return {
      kind: 'page',
      id,
      phase: style === 'none' ? 'shown' : 'entering',
      context: new BuildContext(this, id),
      route: opened.route,
      Page: opened.Page,
      transition: style,
      life,
    };
  }

  #show(entry: StackEntry, replaced: readonly StackEntry[]): void {
    const kept =
      entry.phase === 'shown'
        ? this.entries.filter((other) => !replaced.includes(other))
        : this.entries;
    this.entries = [...kept, entry];
    this.#leave(replaced);
  }

  /** The entry and, if it is a page, the dialogs that were opened over it. */
  #withDialogs(id: number): readonly StackEntry[] {
    const first = this.entries.findIndex((entry) => entry.id === id);
    if (this.entries[first]?.kind !== 'page') return this.entries.slice(first, first + 1);
    const next = this.entries.findIndex(({ kind }, index) => index > first && kind === 'page');
    return this.entries.slice(first, next < 0 ? undefined : next);
  }

  /**
   * Closes everything above the page, and cancels the pages that are still loading. The page's own
   * dialogs that require an answer stay.
   */
  #closeAbove(page: PageEntry | undefined, stays: FormTest): void {
    if (page !== undefined) {
      const [, ...dialogs] = this.#withDialogs(page.id);
      const staying = dialogs.filter(
        (it) => it.kind === 'modal' && it.options.backCloses === false,
      );
      const form = this.entries.findLastIndex((entry) => contains(entry, stays));
      const lowest = Math.max(this.entries.indexOf(page), form);
      const above = this.entries.slice(lowest + 1);
      this.#leave(above.filter((entry) => !staying.includes(entry)));
    }
    for (const opening of this.#openings) {
      if (!opening.replaced?.life.mounted) this.#openings.delete(opening);
    }
  }

  #leave(gone: readonly StackEntry[]): void {
    const ids = new Set(gone.map(({ id }) => id));
    this.entries = this.entries.map((entry) =>
      ids.has(entry.id) ? { ...entry, phase: 'leaving' } : entry,
    );
    for (const id of ids) this.#settleResult(id, undefined);
    this.changed();
    this.app.changed();
  }

  #settleResult(id: number, result: unknown): void {
    this.#results.get(id)?.(result);
    this.#results.delete(id);
  }
}

export type FormTest = (form: LayerForm) => boolean;

type WayIn = 'push' | 'pushPlain' | 'replace';

interface Opening {
  readonly route: AppRoute;
  readonly replaced: PageEntry | undefined;
  /** Resolves with undefined if a guard stopped the page or its opening was cancelled. */
  readonly shown: Promise<{ readonly closed: Promise<unknown> } | undefined>;
}

interface OpenedRoute {
  readonly route: AppRoute;
  readonly transition: Transition | undefined;
  readonly Page: PageComponent;
  readonly pendingTab?: PageLife['pendingTab'];
}

function isLivePage(entry: StackEntry): entry is PageEntry {
  return entry.kind === 'page' && entry.phase !== 'leaving';
}

function isTouched(form: LayerForm): boolean {
  return form.isTouched;
}

/** Whether a form in the page or dialog, or in the page's tabs, passes the test. */
function contains(entry: StackEntry, test: FormTest): boolean {
  if (entry.phase === 'leaving') return false;
  const tabs = entry.kind === 'page' ? entry.life.tabs?.tabs : undefined;
  return (
    test(entry.context.form) ||
    tabs?.some(({ stack }) => stack?.entries.some((inner) => contains(inner, test))) === true
  );
}

function takesBack(entry: StackEntry): boolean {
  return entry.phase !== 'leaving' && !(entry.kind === 'modal' && entry.options.passesBackOn);
}
