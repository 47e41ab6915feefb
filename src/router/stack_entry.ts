import type { ReactNode } from 'react';
import type { BuildContext } from './build_context';
import type { AppRoute, PageComponent, RouteName, Transition } from './route';
import type { StackRouter } from './stack_router';
import type { TabsRouter } from './tabs_router';

export type Phase = 'entering' | 'shown' | 'leaving';

interface EntryBase {
  readonly id: number;
  readonly phase: Phase;
  readonly context: BuildContext;
}

export interface PageEntry extends EntryBase {
  readonly kind: 'page';
  readonly route: AppRoute;
  readonly Page: PageComponent;
  readonly transition: Transition;
  readonly life: PageLife;
}

/** A dialog or sheet. It is part of the stack, so a page can open above it and return to it. */
export interface ModalEntry extends EntryBase {
  readonly kind: 'modal';
  readonly render: () => ReactNode;
  readonly options: ModalOptions;
}

export type StackEntry = PageEntry | ModalEntry;

export interface ModalOptions {
  /** The colour of the barrier behind it. */
  readonly barrierColor?: string;
  /** Whether a tap on the barrier closes it; true by default. */
  readonly barrierDismissible?: boolean;
  /** Whether Back closes it; true by default. */
  readonly backCloses?: boolean;
  /** The page whose user it asks whether to leave it. */
  readonly asksToLeave?: BuildContext;
  /** Back goes to the page below, and this closes together with that page. */
  readonly passesBackOn?: boolean;
  readonly placement?: 'center' | 'bottom' | 'fill';
  /** Visible from its first frame, for content that has an animation of its own. */
  readonly appearsAtOnce?: boolean;
  /** The name for screen readers when it has no heading of its own. */
  readonly label?: string;
}

/** Returns true when the page handles Back itself and stays open. */
export type BackInterceptor = () => boolean;

/** What belongs to one page for as long as it is in its stack. */
export class PageLife {
  readonly interceptors = new Set<BackInterceptor>();
  tabs: TabsRouter | undefined;
  /** The tab, and the page in it, that the page's tabs open with. */
  pendingTab: { readonly name: RouteName; readonly route: AppRoute } | undefined;

  constructor(
    readonly stack: StackRouter,
    private readonly id: number,
  ) {}

  get mounted(): boolean {
    return this.stack.has(this.id);
  }

  /** Whether this tab is the active one, and no other page covers it. */
  leadsTo(tab: StackRouter): boolean {
    return this.tabs?.activeStack === tab && this.stack.isCurrent(this.id);
  }

  /** Whether this tab is what the user sees of the page. */
  showsTab(tab: StackRouter): boolean {
    return this.tabs?.activeStack === tab && this.stack.isOnTop(this.id);
  }
}
