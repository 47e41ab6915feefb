import type { ReactNode } from 'react';
import type { AppRouter } from './app_router';
import { BuildContext } from './build_context';
import { Observable } from './observable';

export interface OverlayHandle {
  close(): void;
}

export interface OverlayOptions {
  /** Handles Back before any page does, as the enlarged floating window must. */
  readonly onBack?: () => boolean;
  readonly backSteps?: () => number;
  /** Hides it for now. It is also hidden while an earlier entry handles Back. */
  readonly waits?: () => boolean;
}

interface OverlayEntry extends OverlayOptions {
  readonly id: number;
  readonly context: BuildContext;
  readonly render: () => ReactNode;
}

/** What floats above all pages, dialogs and sheets of a router. */
export class Overlay extends Observable {
  entries: readonly OverlayEntry[] = [];

  constructor(private readonly app: AppRouter) {
    super();
  }

  /** A toast, a coach mark or a window: it stays above all pages until its handle closes it. */
  insert(render: () => ReactNode, options: OverlayOptions = {}): OverlayHandle {
    const id = this.app.nextId();
    const context = new BuildContext(this.app.root, id);
    this.#set([...this.entries, { id, context, render, ...options }]);
    return { close: () => this.close(id) };
  }

  close(id: number): void {
    if (this.has(id)) this.#set(this.entries.filter((entry) => entry.id !== id));
  }

  has(id: number): boolean {
    return this.entries.some((entry) => entry.id === id);
  }

  /** What is on the screen now. */
  get shown(): readonly OverlayEntry[] {
    let isFree = true;
    return this.entries.filter(({ waits, backSteps }) => {
      if (waits !== undefined && (!isFree || waits())) return false;
      isFree &&= !backSteps?.();
      return true;
    });
  }

  back(): boolean {
    return this.shown.findLast((entry) => entry.onBack?.()) !== undefined;
  }

  get backSteps(): number {
    return this.shown.reduce((sum, entry) => sum + (entry.backSteps?.() ?? 0), 0);
  }

  #set(entries: readonly OverlayEntry[]): void {
    this.entries = entries;
    this.changed();
    this.app.changed();
  }
}
