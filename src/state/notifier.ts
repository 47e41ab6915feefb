import { AsyncValue } from './async_value';
import {
  type BuildRef,
  buildAsync,
  type Cell,
  NotifierProvider,
  type ProviderOptions,
} from './provider';

/** What both kinds of notifiers may do with their state. */
abstract class StateHolder<S> {
  #cell!: Cell<S>;

  protected get ref(): BuildRef {
    return this.#cell.ref;
  }
  protected get state(): S {
    return this.#cell.value as S;
  }
  /** A disposed notifier's late answers change nothing. */
  protected set state(value: S) {
    this.#cell.set(value);
  }
  protected get disposed(): boolean {
    return this.#cell.disposed;
  }

  static attach<S>(holder: StateHolder<S>, cell: Cell<S>): void {
    holder.#cell = cell;
  }
}

/** A state with operations. `build` gives the first state and runs again when what it watches changes. */
export abstract class Notifier<T> extends StateHolder<T> {
  abstract build(): T;
}

export function notifierProvider<N extends Notifier<T>, T = StateOf<N>>(
  create: () => N,
  options?: ProviderOptions,
): NotifierProvider<N, T> {
  return new NotifierProvider<N, T>(() => {
    const notifier = create();
    return {
      notifier,
      build(cell) {
        StateHolder.attach(notifier, cell);
        return notifier.build();
      },
    };
  }, options);
}

/** Like `Notifier`, for a state that arrives later. */
export abstract class AsyncNotifier<T> extends StateHolder<AsyncValue<T>> {
  abstract build(): Promise<T> | T;
}

export function asyncNotifierProvider<N extends AsyncNotifier<T>, T = AsyncStateOf<N>>(
  create: () => N,
  options?: ProviderOptions,
): NotifierProvider<N, AsyncValue<T>> {
  return new NotifierProvider<N, AsyncValue<T>>(() => {
    const notifier = create();
    return {
      notifier,
      build(cell) {
        StateHolder.attach(notifier, cell);
        if (cell.value === undefined) cell.set(AsyncValue.loading());
        return buildAsync(cell, () => notifier.build());
      },
    };
  }, options);
}

type StateOf<N> = N extends { build(): infer T } ? T : never;
type AsyncStateOf<N> = N extends { build(): infer T } ? Awaited<T> : never;

/** A plain state that anyone may set. */
export class StateController<T> extends Notifier<T> {
  constructor(private readonly initial: (ref: BuildRef) => T) {
    super();
  }
  override build(): T {
    return this.initial(this.ref);
  }
  set(value: T): void {
    this.state = value;
  }
  update(change: (value: T) => T): void {
    this.state = change(this.state);
  }
}

export function stateProvider<T>(
  initial: (ref: BuildRef) => T,
  options?: ProviderOptions,
): NotifierProvider<StateController<T>, T> {
  return notifierProvider<StateController<T>, T>(() => new StateController(initial), options);
}
