import { AsyncValue } from './async_value';

/** What code outside a build may do with providers: screens, use cases and notifiers' methods. */
export interface Ref {
  /** The current value, without being told of changes. */
  read<T>(provider: Provider<T>): T;
  /** The object that changes a provider's state. */
  notifier<N>(provider: NotifierProvider<N, unknown>): N;
  /** The first value (or error) of an asynchronous provider once it is not loading. */
  future<T>(provider: Provider<AsyncValue<T>>): Promise<T>;
  /** Calls back after each change until the returned function is called. */
  listen<T>(provider: Provider<T>, listener: Listener<T>): () => void;
  /** Has the provider built anew; an asynchronous one keeps its last value meanwhile. */
  invalidate(provider: Provider<unknown>): void;
}

/** What a provider's build gets: it also depends on what it watches. */
export interface BuildRef extends Ref {
  watch<T>(provider: Provider<T>): T;
  /** Like `watch`, for asynchronous providers: builds anew when there is a newer answer to await. */
  watchFuture<T>(provider: AsyncProvider<T>): Promise<T>;
  /** Runs before the next build of this provider and when it is disposed. */
  onDispose(callback: () => void): void;
  invalidateSelf(): void;
}

export type Listener<T> = (value: T, previous: T | undefined) => void;

/** The place in a container that holds a provider's state. */
export interface Cell<T> {
  readonly value: T | undefined;
  readonly ref: BuildRef;
  readonly disposed: boolean;
  set(value: T): void;
}

/** What one container keeps for one provider: how to build it, and its notifier if it has one. */
export interface Behaviour<T> {
  build(cell: Cell<T>): T;
  readonly notifier?: unknown;
  /** Builds anew as soon as a dependency changes, even when nobody listens. */
  readonly eager?: boolean;
}

export interface ProviderOptions {
  readonly name?: string;
  /** Keeps the state when nothing watches it. */
  readonly keepAlive?: boolean;
}

export class Provider<T> {
  readonly name: string;
  readonly keepAlive: boolean;

  constructor(
    readonly createBehaviour: () => Behaviour<T>,
    options: ProviderOptions = {},
  ) {
    this.name = options.name ?? 'provider';
    this.keepAlive = options.keepAlive ?? false;
  }
}

export class NotifierProvider<out N, T> extends Provider<T> {
  declare readonly notifierType: N;
}

export type AsyncProvider<T> = Provider<AsyncValue<T>>;

/** A value made from other providers. */
export function provider<T>(build: (ref: BuildRef) => T, options?: ProviderOptions): Provider<T> {
  return new Provider(() => ({ build: (cell) => build(cell.ref) }), options);
}

/** A provider without a value of its own: start-up hands it in. */
export function overriddenProvider<T>(name: string): Provider<T> {
  return provider<T>(
    () => {
      throw new Error(`${name} is not implemented: the container must override it`);
    },
    { name, keepAlive: true },
  );
}

/** A value that arrives later. An answer to an earlier build is dropped. */
export function asyncProvider<T>(
  build: (ref: BuildRef) => Promise<T> | T,
  options?: ProviderOptions,
): AsyncProvider<T> {
  return new Provider<AsyncValue<T>>(
    () => ({ build: (cell) => buildAsync(cell, () => build(cell.ref)) }),
    options,
  );
}

/** A state with operations. `build` gives the first state and runs again when what it watches changes. */
export abstract class Notifier<T> {
  #cell!: Cell<T>;

  abstract build(): T;

  protected get ref(): BuildRef {
    return this.#cell.ref;
  }
  protected get state(): T {
    return this.#cell.value as T;
  }
  /** A disposed notifier's late answers change nothing. */
  protected set state(value: T) {
    this.#cell.set(value);
  }
  protected get disposed(): boolean {
    return this.#cell.disposed;
  }

  static attach<T>(notifier: Notifier<T>, cell: Cell<T>): void {
    notifier.#cell = cell;
  }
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
        Notifier.attach(notifier, cell);
        return notifier.build();
      },
    };
  }, options);
}

/** Like `Notifier`, for a state that arrives later. */
export abstract class AsyncNotifier<T> {
  #cell!: Cell<AsyncValue<T>>;

  abstract build(): Promise<T> | T;

  protected get ref(): BuildRef {
    return this.#cell.ref;
  }
  protected get state(): AsyncValue<T> {
    return this.#cell.value ?? AsyncValue.loading();
  }
  protected set state(value: AsyncValue<T>) {
    this.#cell.set(value);
  }
  protected get disposed(): boolean {
    return this.#cell.disposed;
  }

  static attach<T>(notifier: AsyncNotifier<T>, cell: Cell<AsyncValue<T>>): void {
    notifier.#cell = cell;
  }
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
        AsyncNotifier.attach(notifier, cell);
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

function buildAsync<T>(cell: Cell<AsyncValue<T>>, build: () => Promise<T> | T): AsyncValue<T> {
  const previous = cell.value;
  const { ref } = cell;
  let result: Promise<T> | T;
  try {
    result = build();
  } catch (error) {
    return AsyncValue.error(error, previous);
  }
  if (!(result instanceof Promise)) return AsyncValue.data(result);
  const settle = (value: AsyncValue<T>) => {
    if (cell.ref === ref) cell.set(value);
  };
  result.then(
    (value) => settle(AsyncValue.data(value)),
    (error) => settle(AsyncValue.error(error, cell.value)),
  );
  return AsyncValue.loading(previous);
}

const futures = new WeakMap<AsyncProvider<never>, Provider<Promise<unknown>>>();

/** The provider of the promise that `watchFuture` gives: one promise from a start to its answer. */
export function futureOf<T>(source: AsyncProvider<T>): Provider<Promise<T>> {
  const key = source as unknown as AsyncProvider<never>;
  let future = futures.get(key) as Provider<Promise<T>> | undefined;
  if (future === undefined) {
    future = new Provider<Promise<T>>(
      () => {
        let pending: PromiseWithResolvers<T> | undefined;
        return {
          eager: true,
          build({ ref }) {
            const state = ref.watch(source);
            if (state.kind === 'loading') {
              pending ??= withResolvers<T>();
              return pending.promise;
            }
            const answered = pending;
            pending = undefined;
            if (answered === undefined) return settled(state);
            if (state.kind === 'data') answered.resolve(state.value);
            else answered.reject(state.error);
            return answered.promise;
          },
        };
      },
      { name: `${source.name}.future` },
    );
    futures.set(key, future as Provider<Promise<unknown>>);
  }
  return future;
}

function settled<T>(state: Exclude<AsyncValue<T>, { kind: 'loading' }>): Promise<T> {
  const promise =
    state.kind === 'data' ? Promise.resolve(state.value) : Promise.reject(state.error);
  promise.catch(() => {});
  return promise;
}

interface PromiseWithResolvers<T> {
  readonly promise: Promise<T>;
  readonly resolve: (value: T) => void;
  readonly reject: (error: unknown) => void;
}

function withResolvers<T>(): PromiseWithResolvers<T> {
  let resolve!: (value: T) => void;
  let reject!: (error: unknown) => void;
  const promise = new Promise<T>((onValue, onError) => {
    resolve = onValue;
    reject = onError;
  });
  // The watcher may have been disposed: an answer nobody awaits is no unhandled rejection.
  promise.catch(() => {});
  return { promise, resolve, reject };
}
