import { createContext, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { L10n } from '@/gen_l10n/l10n';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import type { Overlay } from './overlay';
import type { BackInterceptor, PageLife } from './stack_entry';
import type { StackRouter } from './stack_router';

/** What a function needs from the screen that calls it. */
export class BuildContext {
  constructor(
    readonly router: StackRouter,
    private readonly id: number,
  ) {}

  /** Whether the page or dialog is still open. Check it after each `await`. */
  get mounted(): boolean {
    return this.router.has(this.id) || this.overlay.has(this.id);
  }

  /** Whether no page or dialog covers this one. Floating layers don't count. */
  get isOnTop(): boolean {
    return this.router.isOnTop(this.id);
  }

  /** Whether there is something below to go back to: the first page of a stack has nothing. */
  get canClose(): boolean {
    return this.router.canClose(this.id) || this.overlay.has(this.id);
  }

  get overlay(): Overlay {
    const { app } = this.router;
    // A floating window may still have a message when it has closed: the client shows it.
    return app.hasClosed ? app.client.overlay : app.overlay;
  }

  get size(): { readonly width: number; readonly height: number } {
    return { width: window.innerWidth, height: window.innerHeight };
  }

  get l10n(): L10n {
    return this.router.app.ref.read(l10nProvider);
  }

  /** Closes this page or dialog, even if another one was opened above it. */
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

/** Whether nothing covers the page: a dialog that opens by itself waits for that. */
export function usePageIsOnTop(): boolean {
  const context = useBuildContext();
  return useSyncExternalStore(context.router.app.subscribe, () => context.isOnTop);
}

/** Lets the page intercept Back: the callback returns true if the page stays open. */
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
