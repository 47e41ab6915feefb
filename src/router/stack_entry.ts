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

/** A dialog or sheet: it lies in the stack, so that a page can open above it and give it back. */
export interface ModalEntry extends EntryBase {
  readonly kind: 'modal';
  readonly render: () => ReactNode;
  readonly options: ModalOptions;
}

export type StackEntry = PageEntry | ModalEntry;

export interface ModalOptions {
  /** The shade behind it. */
  readonly barrierColor?: string;
  /** Whether a tap on the shade closes it; on by default. */
  readonly barrierDismissible?: boolean;
  /** Whether Back closes it; on by default. */
  readonly backCloses?: boolean;
  /** Back is meant for the page below, which takes this along. */
  readonly passesBackOn?: boolean;
  readonly placement?: 'center' | 'bottom' | 'fill';
  /** There from its first frame, for content that moves in by itself. */
  readonly appearsAtOnce?: boolean;
  /** What a screen reader calls it when it has no heading of its own. */
  readonly label?: string;
}

/** Gives true when the page takes the Back for itself and stays. */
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

  /** Whether what the user sees of the page is this tab. */
  showsTab(tab: StackRouter): boolean {
    return this.tabs?.activeStack === tab && this.stack.isOnTop(this.id);
  }
}
