import type { ReactNode } from 'react';
import type { AppRouter } from './app_router';
import { BuildContext } from './build_context';
import { Observable } from './observable';
import type { AppRoute, PageComponent, Transition } from './route';
import {
  type ModalEntry,
  type ModalOptions,
  type PageEntry,
  PageLife,
  type StackEntry,
} from './stack_entry';

export interface ModalHandle<T> {
  /** Settles when it is closed, with the value it was closed with. */
  readonly closed: Promise<T | undefined>;
  close(result?: T): void;
}

/** One stack of pages, and what lies between them: the dialogs and sheets opened over a page. */
export class StackRouter extends Observable {
  entries: readonly StackEntry[] = [];
  readonly #results = new Map<number, (result: unknown) => void>();
  #opening: { readonly route: AppRoute; readonly result: Promise<unknown> } | undefined;

  constructor(
    readonly app: AppRouter,
    private readonly routes: ReadonlySet<string>,
    /** The page whose tab this is; nothing for the root. */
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

  /** Opens a page and gives the value that it is closed with; nothing where a guard stops it. */
  push<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#landing(route.name).#open(route, 'push') as Promise<T | undefined>;
  }

  /** Opens a page right here, whatever tab shows and whatever its guards would say. */
  pushPlain<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#open(route, 'pushPlain') as Promise<T | undefined>;
  }

  /** Opens a page in place of the top one. */
  replace<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.#landing(route.name).#open(route, 'replace') as Promise<T | undefined>;
  }

  /** Clears the stack that takes the first route, then opens the given ones. */
  async replaceAll(routes: readonly AppRoute[]): Promise<void> {
    const [first] = routes;
    if (first !== undefined) await this.#landing(first.name).start(routes);
  }

  async start(routes: readonly AppRoute[]): Promise<void> {
    let isFirst = true;
    for (const route of routes) {
      const opened = await this.#prepare(route);
      if (opened === undefined) return;
      const entry = this.#createPage(opened, isFirst && this.entries.length > 0 ? 'fade' : 'none');
      this.#show(entry, isFirst ? this.entries : []);
      isFirst = false;
    }
  }

  canPop(): boolean {
    return this.pages.length > 1 || (this.parent?.canPop() ?? false);
  }

  /** Closes the top page, unless it is the last one or wants to stay. */
  pop(result?: unknown): boolean {
    const { top } = this;
    if (top === undefined) return false;
    if (staysOnBack(top)) return true;
    if (this.pages.length > 1) {
      this.close(top.id, result);
      return true;
    }
    return this.parent?.pop(result) ?? false;
  }

  /** Closes the top page even if it would rather stay. */
  popForced(result?: unknown): void {
    const { top } = this;
    if (top !== undefined && this.pages.length > 1) this.close(top.id, result);
  }

  popUntil(test: (route: AppRoute) => boolean): void {
    const { pages } = this;
    const keep = pages.findLastIndex((page) => test(page.route));
    this.#closeAll(pages.slice(Math.max(keep, 0) + 1));
  }

  popUntilRouteWithName(name: string): void {
    this.popUntil((route) => route.name === name);
  }

  popToRoot(): void {
    this.#closeAll(this.pages.slice(1));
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

  /** Closes one page or dialog, wherever it lies, and what was opened over a page with it. */
  close(id: number, result?: unknown): void {
    const index = this.entries.findIndex((entry) => entry.id === id);
    const entry = this.entries[index];
    if (entry === undefined || entry.phase === 'leaving') return;
    const gone = new Set([id]);
    if (entry.kind === 'page') {
      for (const above of this.entries.slice(index + 1)) {
        if (above.kind === 'page') break;
        gone.add(above.id);
      }
    }
    this.#leave(gone);
    this.#settleResult(id, result);
  }

  /** What the system's Back does; false when nothing here takes it. */
  back(): boolean {
    const top = this.entries.findLast((entry) => entry.phase !== 'leaving');
    if (top === undefined) return false;
    if (top.kind === 'modal') {
      if (top.options.backCloses !== false) this.close(top.id);
      return true;
    }
    if (top.life.tabs?.activeStack.back()) return true;
    if (staysOnBack(top)) return true;
    if (this.pages.length <= 1) return false;
    this.close(top.id);
    return true;
  }

  /** How many times Back would do something here. */
  get backSteps(): number {
    const live = this.entries.filter((entry) => entry.phase !== 'leaving').length;
    const { top } = this;
    const inside = top?.life.tabs?.activeStack.backSteps ?? 0;
    return (
      Math.max(live - 1, 0) + inside + (top !== undefined && top.life.interceptors.size > 0 ? 1 : 0)
    );
  }

  has(id: number): boolean {
    const isOver = this.host?.mounted === false;
    return !isOver && this.entries.some((entry) => entry.id === id && entry.phase !== 'leaving');
  }

  /** A layer has finished moving in or out: what was on its way out below it goes with it. */
  settled(id: number): void {
    const index = this.entries.findIndex((entry) => entry.id === id);
    if (index < 0) return;
    this.entries = this.entries
      .filter((other, place) => place > index || other.phase !== 'leaving')
      .map((other) => (other.id === id ? { ...other, phase: 'shown' } : other));
    this.changed();
  }

  /** The innermost stack on the way out that takes the route: a tab's own, or the root. */
  #landing(name: string): StackRouter {
    let innermost: StackRouter = this;
    for (let tabs = this.top?.life.tabs; tabs !== undefined; tabs = innermost.top?.life.tabs) {
      innermost = tabs.activeStack;
    }
    for (let stack: StackRouter | undefined = innermost; stack; stack = stack.parent) {
      if (stack.routes.has(name)) return stack;
    }
    return this;
  }

  #open(route: AppRoute, how: 'push' | 'pushPlain' | 'replace'): Promise<unknown> {
    // A second tap while the page's code still loads is the same wish.
    if (this.#opening !== undefined && isSameWish(this.#opening.route, route)) {
      return this.#opening.result;
    }
    const replaced = how === 'replace' ? this.top : undefined;
    const ready = how === 'pushPlain' ? this.#load(route) : this.#prepare(route);
    const result = ready.then((opened) => {
      if (this.#opening?.result === result) this.#opening = undefined;
      if (opened === undefined) return undefined;
      const entry = this.#createPage(opened, how === 'pushPlain' ? 'page' : undefined);
      const closed = new Promise<unknown>((resolve) => this.#results.set(entry.id, resolve));
      this.#show(entry, replaced === undefined ? [] : [replaced]);
      return closed;
    });
    this.#opening = { route, result };
    result.catch(() => {
      if (this.#opening?.result === result) this.#opening = undefined;
    });
    return result;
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
    // A page whose code can't be fetched opens all the same, and says so like one that breaks.
    const Page = await definition.load().catch((error) => () => {
      throw error;
    });
    return { route, transition: definition.transition, Page };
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
    const gone = new Set(replaced.map(({ id }) => id));
    const kept =
      entry.phase === 'shown' ? this.entries.filter(({ id }) => !gone.has(id)) : this.entries;
    this.entries = [...kept, entry];
    this.#leave(gone);
    for (const id of gone) this.#settleResult(id, undefined);
  }

  #closeAll(pages: readonly PageEntry[]): void {
    if (pages.length === 0) return;
    const first = this.entries.indexOf(pages[0]!);
    const gone = new Set(this.entries.slice(first).map(({ id }) => id));
    this.#leave(gone);
    for (const id of gone) this.#settleResult(id, undefined);
  }

  #leave(ids: ReadonlySet<number>): void {
    this.entries = this.entries.map((entry) =>
      ids.has(entry.id) ? { ...entry, phase: 'leaving' } : entry,
    );
    this.changed();
    this.app.changed();
  }

  #settleResult(id: number, result: unknown): void {
    this.#results.get(id)?.(result);
    this.#results.delete(id);
  }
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

function staysOnBack(page: PageEntry): boolean {
  return [...page.life.interceptors].some((intercept) => intercept());
}

function isSameWish(a: AppRoute, b: AppRoute): boolean {
  if (a.name !== b.name) return false;
  if (a.args === b.args) return true;
  const first = Object.entries(a.args ?? {});
  const second = new Map(Object.entries(b.args ?? {}));
  return first.length === second.size && first.every(([key, value]) => second.get(key) === value);
}
