import { createContext, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { L10n } from '@/gen_l10n/l10n';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import type { Overlay } from './overlay';
import type { BackInterceptor, PageLife } from './stack_entry';
import type { StackRouter } from './stack_router';

/** What a function needs of the screen that calls it. */
export class BuildContext {
  constructor(
    readonly router: StackRouter,
    private readonly id: number,
  ) {}

  /** Whether the page or dialog is still there: ask it after each wait before touching the screen. */
  get mounted(): boolean {
    return this.router.has(this.id) || this.overlay.has(this.id);
  }

  /** Whether the page or dialog has the screen to itself, but for what floats. */
  get isOnTop(): boolean {
    return this.router.isOnTop(this.id);
  }

  /** Whether closing it leads back to something: the first page of a stack has nothing below. */
  get canClose(): boolean {
    return this.router.canClose(this.id) || this.overlay.has(this.id);
  }

  get overlay(): Overlay {
    const { app } = this.router;
    // What a floating window still has to say when it has closed is said in the client.
    return app.hasClosed ? app.client.overlay : app.overlay;
  }

  get size(): { readonly width: number; readonly height: number } {
    return { width: window.innerWidth, height: window.innerHeight };
  }

  get l10n(): L10n {
    return this.router.app.ref.read(l10nProvider);
  }

  /** Closes this very page or dialog, also when something else was opened above it. */
  close(result?: unknown): void {
    this.router.close(this.id, result);
    this.overlay.close(this.id);
  }
}

export const CurrentContext = createContext<BuildContext | undefined>(undefined);
export const CurrentPage = createContext<PageLife | undefined>(undefined);

export function useBuildContext(): BuildContext {
  const context = useContext(CurrentContext);
  if (context === undefined) throw new Error('This component stands outside of every page');
  return context;
}

/** Whether the page has the screen to itself: what speaks up by itself waits until then. */
export function usePageIsOnTop(): boolean {
  const context = useBuildContext();
  return useSyncExternalStore(context.router.app.subscribe, () => context.isOnTop);
}

/** Lets the page keep a Back for itself: the callback gives true when the page stays. */
export function useBackInterceptor(intercept: BackInterceptor | undefined): void {
  const page = useContext(CurrentPage);
  const isActive = intercept !== undefined;
  const ask = useEffectEvent(() => intercept?.() ?? false);
  useEffect(() => {
    if (page === undefined || !isActive) return;
    const interceptor = () => ask();
    page.interceptors.add(interceptor);
    page.stack.app.changed();
    return () => {
      page.interceptors.delete(interceptor);
      page.stack.app.changed();
    };
  }, [page, isActive]);
}
