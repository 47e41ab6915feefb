import { createContext, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { L10n } from '@/gen_l10n/l10n';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { patience } from '@/shared/utils/delay';
import { personalSignalProvider } from '@/state';
import type { Overlay } from './overlay';
import type { AppRoute } from './route';
import type { BackInterceptor, PageLife } from './stack_entry';
import type { StackRouter } from './stack_router';

/** What a function needs from the screen that calls it. */
export class BuildContext {
  /** The work that would be lost with this page or dialog, with the session that it belongs to. */
  readonly #unsavedWork = new Map<object, AbortSignal>();
  readonly #holds = new Set<{ refusesBack: boolean }>();
  #checks = 0;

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

  /** Whether its user is still here: no other page or tab covers it. Dialogs don't count. */
  get isCurrent(): boolean {
    return this.router.isCurrent(this.id) || this.overlay.has(this.id);
  }

  /**
   * Whether its user has made something here and not yet sent it. Then only they can close it, by
   * its own way out. A log-in or logout ends that.
   */
  get hasUnsavedWork(): boolean {
    return [...this.#unsavedWork.values()].some((person) => !person.aborted);
  }

  /** Whether a change that was confirmed here is being sent. */
  get isHeld(): boolean {
    return this.#holds.size > 0;
  }

  /** Whether its user wants to hear what came of it: it is open, or they have confirmed a change. */
  get expectsOutcome(): boolean {
    return this.mounted || this.isHeld;
  }

  get refusesBack(): boolean {
    return this.#checks === 0 && [...this.#holds].some((hold) => hold.refusesBack);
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

  /** Opens a page above this one, unless its user has gone on to another page or tab meanwhile. */
  async push<T = unknown>(route: AppRoute): Promise<T | undefined> {
    return this.isCurrent ? this.router.push<T>(route) : undefined;
  }

  /** See `useUnsavedWork`. Returns a function that ends it. */
  keepWork(): () => void {
    const work = {};
    this.#unsavedWork.set(work, this.router.app.ref.read(personalSignalProvider));
    return () => this.#unsavedWork.delete(work);
  }

  /** What is unsaved now. Whoever sends it later releases only this, and nothing made meanwhile. */
  get unsavedWork(): readonly object[] {
    return [...this.#unsavedWork.keys()];
  }

  /** What was made here is sent, or its user has agreed to lose it. Later changes count again. */
  releaseWork(work = this.unsavedWork): void {
    for (const one of work) this.#unsavedWork.delete(one);
  }

  /**
   * Takes no input until a confirmed change has been answered, as nothing could take it back. Back
   * is refused too, but not for ever: requests have no time limit.
   */
  async hold<T>(change: Promise<T>): Promise<T> {
    const hold = { refusesBack: true };
    const timer = setTimeout(() => {
      hold.refusesBack = false;
      this.router.changed();
    }, patience);
    const release = () => {
      clearTimeout(timer);
      this.#holds.delete(hold);
      this.router.changed();
    };
    this.#holds.add(hold);
    this.router.changed();
    try {
      const outcome = await change;
      release();
      return outcome;
    } catch (error) {
      // Only once the caller has told the failure, also to somebody who has left.
      setTimeout(release);
      throw error;
    }
  }

  /**
   * For what is checked before the change is sent: the page is still held, but Back gives the change
   * up. See then whether the context is still `mounted`.
   */
  async check<T>(check: Promise<T>): Promise<T> {
    this.#checks += 1;
    this.router.changed();
    try {
      return await check;
    } finally {
      this.#checks -= 1;
      // Whoever has given it up expects no outcome.
      if (!this.mounted) this.#holds.clear();
      this.router.changed();
    }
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

/**
 * Says that the page or dialog holds something that its user has made and not yet sent; undefined
 * if there is nothing to lose. Whatever closes many pages at once then leaves it in place. Each change
 * is new work, also after the last was saved.
 */
export function useUnsavedWork(work: unknown): void {
  const context = useContext(CurrentContext);
  useEffect(() => (work === undefined ? undefined : context?.keepWork()), [context, work]);
}
