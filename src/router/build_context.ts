import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useSyncExternalStore,
} from 'react';
import type { L10n } from '@/gen_l10n/l10n';
import { l10nProvider } from '@/shared/l10n/l10n_provider';
import { patience } from '@/shared/utils/delay';
import { personalSignalProvider, valueKey } from '@/state';
import type { AppRouter } from './app_router';
import { LayerForm } from './layer_form';
import type { Overlay } from './overlay';
import type { AppRoute, RouteName } from './route';
import type { BackInterceptor, ModalOptions, PageLife } from './stack_entry';
import type { ModalHandle, StackRouter } from './stack_router';

const closedModal: ModalHandle<never> = { closed: Promise.resolve(undefined), close: () => {} };

/** What a function needs from the screen that calls it. */
export class BuildContext {
  readonly form: LayerForm;
  readonly #holds = new Set<{ refusesBack: boolean }>();
  #checks = 0;

  constructor(
    readonly router: StackRouter,
    private readonly id: number,
  ) {
    this.form = new LayerForm(router.app.ref.read(personalSignalProvider));
  }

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

  /** Whether a change that was confirmed here is being sent. */
  get isHeld(): boolean {
    return this.#holds.size > 0;
  }

  /** Whether its user wants to hear what came of it: it is open, or they have confirmed a change. */
  get expectsOutcome(): boolean {
    return this.#checks > 0 ? !this.#isGivenUp : this.mounted || this.isHeld;
  }

  get refusesBack(): boolean {
    return this.#checks === 0 && [...this.#holds].some((hold) => hold.refusesBack);
  }

  /** Whether there is something below to go back to: the first page of a stack has nothing. */
  get canClose(): boolean {
    return this.router.canClose(this.id) || this.overlay.has(this.id);
  }

  get overlay(): Overlay {
    return this.#app.overlay;
  }

  /** A floating window may still have a message when it has closed: the client shows it. */
  get #app(): AppRouter {
    const { app } = this.router;
    return app.hasClosed ? app.client : app;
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

  /**
   * Opens a dialog or sheet: nothing behind it can be used until it is closed. If its user has left
   * meanwhile, it is closed from the start.
   */
  showModal<T = unknown>(render: () => ReactNode, options?: ModalOptions): ModalHandle<T> {
    return this.expectsOutcome ? this.#app.root.showModal<T>(render, options) : closedModal;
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
   * For what is checked before the change is sent: the page is still held, but its ways out give the
   * change up. The outcome is then undefined.
   */
  async check<T>(check: Promise<T>): Promise<T | undefined> {
    this.#checks += 1;
    this.router.changed();
    try {
      const outcome = await check;
      return this.#isGivenUp ? undefined : outcome;
    } finally {
      this.#checks -= 1;
      // Whoever has given it up expects no outcome.
      if (!this.mounted) this.#holds.clear();
      this.router.changed();
    }
  }

  /** Whoever is being asked whether to leave wants nothing more to open here. */
  get #isGivenUp(): boolean {
    const isAsked = this.#app.root.entries.some(
      (it) => it.kind === 'modal' && it.phase !== 'leaving' && it.options.asksToLeave === this,
    );
    return isAsked || !this.mounted;
  }

  /** Closes this page or dialog, even if another one was opened above it. */
  close(result?: unknown): void {
    this.router.close(this.id, result);
    this.overlay.close(this.id);
  }

  /**
   * Closes this page with all that led to it, down to the named page or the first one, as its user
   * has finished. Below, a form that has changed since it was sent stays.
   */
  endRoad(start?: RouteName): void {
    this.close();
    this.router.popUntil(
      ({ name }) => name === start,
      ({ isUnsent }) => isUnsent,
    );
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
 * Declares what a page, sheet or dialog would send, as a whole: its texts and choices. While that
 * differs from `untouched`, only its user can close it. Without `untouched`, it is compared with what
 * the layer opened with.
 */
export function useForm(value: unknown, untouched?: unknown): void {
  const form = useContext(CurrentContext)?.form;
  const now = valueKey(value);
  const before = untouched === undefined ? undefined : valueKey(untouched);
  useEffect(() => form?.declare(now, before), [form, now, before]);
}

/** For text fields: what was typed counts by itself where no form is declared. */
export function useTypedText(text: string | undefined): void {
  const form = useContext(CurrentContext)?.form;
  useEffect(() => (text === undefined ? undefined : form?.type(text)), [form, text]);
}
