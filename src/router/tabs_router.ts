import { Observable } from './observable';
import type { AppRoute, TabDefinition } from './route';
import type { PageLife } from './stack_entry';
import { type FormTest, StackRouter } from './stack_router';

export interface Tab {
  readonly definition: TabDefinition;
  readonly initial: AppRoute;
  /** Created when the tab is first opened: until then it costs nothing. */
  readonly stack: StackRouter | undefined;
}

/** The tabs of a page, each with a stack of its own. */
export class TabsRouter extends Observable {
  tabs: readonly Tab[];
  activeIndex: number;

  constructor(
    private readonly host: PageLife,
    tabs: readonly { definition: TabDefinition; initial: AppRoute }[],
    activeIndex: number,
  ) {
    super();
    this.tabs = tabs.map((tab) => ({ ...tab, stack: undefined }));
    this.activeIndex = activeIndex;
    this.#prepare(activeIndex);
  }

  get activeStack(): StackRouter {
    return this.tabs[this.activeIndex]!.stack!;
  }

  setActiveIndex(index: number): void {
    if (index === this.activeIndex) return;
    this.activeIndex = index;
    this.#prepare(index);
    this.changed();
    this.host.stack.app.changed();
  }

  /** Shows the first page of a tab. */
  openFirst(index: number): void {
    this.setActiveIndex(index);
    this.activeStack.popToRoot();
  }

  /** Closes the pages above the first one of each tab. */
  popToRoot(stays?: FormTest): void {
    for (const { stack } of this.tabs) stack?.popToRoot(stays);
  }

  #prepare(index: number): void {
    const tab = this.tabs[index]!;
    if (tab.stack !== undefined) return;
    const stack = new StackRouter(this.host.stack.app, tab.definition.routes, this.host);
    this.tabs = this.tabs.map((other) => (other === tab ? { ...tab, stack } : other));
    void stack.start([tab.initial]);
  }
}
