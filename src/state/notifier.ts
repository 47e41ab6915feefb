import { AsyncValue } from './async_value';
import {
  type BuildRef,
  buildAsync,
  type Cell,
  NotifierProvider,
  type ProviderOptions,
} from './provider';

/**
 * What both kinds of notifiers may do with their state. Each build creates a new notifier: an old
 * one can't change the state after a reset or disposal, and a new one starts with fresh fields.
 */
abstract class StateHolder<S> {
  #cell!: Cell<S>;

  protected get ref(): BuildRef {
    return this.#cell.ref;
  }
  protected get state(): S {
    return this.#cell.value as S;
  }
  protected set state(value: S) {
    this.#cell.set(value);
  }

  static attach<S>(holder: StateHolder<S>, cell: Cell<S>): void {
    holder.#cell = cell;
  }
}

/**
 * State with methods. `build` returns the first state, and runs again after a change in what it
 * watches.
 */
export abstract class Notifier<T> extends StateHolder<T> {
  abstract build(): T;
}

export function notifierProvider<N extends Notifier<T>, T = StateOf<N>>(
  create: () => N,
  options?: ProviderOptions,
): NotifierProvider<N, T> {
  return holderProvider<N, T>(create, (notifier) => notifier.build(), options);
}

/** Like `Notifier`, for state that is loaded asynchronously. */
export abstract class AsyncNotifier<T> extends StateHolder<AsyncValue<T>> {
  abstract build(): Promise<T> | T;
}

export function asyncNotifierProvider<N extends AsyncNotifier<T>, T = AsyncStateOf<N>>(
  create: () => N,
  options?: ProviderOptions,
): NotifierProvider<N, AsyncValue<T>> {
  const build = (notifier: N, cell: Cell<AsyncValue<T>>) => {
    if (cell.value === undefined) cell.set(AsyncValue.loading());
    return buildAsync(cell, () => notifier.build());
  };
  return holderProvider(create, build, options);
}

function holderProvider<N extends StateHolder<S>, S>(
  create: () => N,
  build: (notifier: N, cell: Cell<S>) => S,
  options: ProviderOptions | undefined,
): NotifierProvider<N, S> {
  return new NotifierProvider<N, S>(() => {
    let notifier: N;
    return {
      get notifier() {
        return notifier;
      },
      build(cell) {
        notifier = create();
        StateHolder.attach(notifier, cell);
        return build(notifier, cell);
      },
    };
  }, options);
}

type StateOf<N> = N extends { build(): infer T } ? T : never;
type AsyncStateOf<N> = N extends { build(): infer T } ? Awaited<T> : never;

/** Plain state that any caller may set. */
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
