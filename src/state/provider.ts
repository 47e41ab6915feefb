import { AsyncValue } from './async_value';

/** What code outside a build may do with providers: screens, use cases and notifiers' methods. */
export interface Ref {
  /** The current value, without being told of changes. */
  read<T>(provider: Provider<T>): T;
  /** The object that changes a provider's state. It ends with its build: ask for it at each use. */
  notifier<N>(provider: NotifierProvider<N, unknown>): N;
  /** The first value (or error) of an asynchronous provider once it is not loading. */
  future<T>(provider: Provider<AsyncValue<T>>): Promise<T>;
  /** Calls back after each change until the returned function is called. */
  listen<T>(provider: Provider<T>, listener: Listener<T>): () => void;
  /**
   * Ends the provider's build. The next one runs at once where somebody listens, else at the next
   * read; an asynchronous one keeps its last value meanwhile.
   */
  invalidate(provider: Provider<unknown>): void;
  /** Ends all that is kept for the person and for a guest. The rest goes with the person's screens. */
  personLeaves(): void;
  /**
   * Starts all state afresh that is not the device's, also that of screens which are still open. A
   * guest's state goes on where the guest has signed up.
   */
  personComes(who: { readonly isNewAccount: boolean }): void;
}

/** What a provider's build gets: it also depends on what it watches. */
export interface BuildRef extends Ref {
  watch<T>(provider: Provider<T>): T;
  /** Like `watch`, for asynchronous providers: builds anew when there is a newer answer to await. */
  watchFuture<T>(provider: AsyncProvider<T>): Promise<T>;
  /** Runs when this build ends: at an invalidation, before the next build, and at disposal. */
  onDispose(callback: () => void): void;
  invalidateSelf(): void;
}

export type Listener<T> = (value: T, previous: T | undefined) => void;

/** One build's hold on its provider's state. */
export interface Cell<T> {
  /** At first what the build before has left. */
  readonly value: T | undefined;
  readonly ref: BuildRef;
  /** Reaches nobody once the build has ended: this is the one guard against late answers. */
  set(value: T): void;
  /** Like `set`, for the answer of an asynchronous build, which has watched all it needs by then. */
  settle(value: T): void;
}

/** What one container keeps for one provider: how to build it, and its notifier if it has one. */
export interface Behaviour<T> {
  build(cell: Cell<T>): T;
  readonly notifier?: unknown;
  /** Builds anew as soon as a dependency changes, even when nobody listens. */
  readonly eager?: boolean;
}

export type Owner = 'person' | 'guest' | 'device';

export interface ProviderOptions {
  readonly name?: string;
  /**
   * Keeps the state when nothing watches it: for the signed-in person, until somebody leaves or
   * comes, unless it is said to be a guest's or the device's.
   */
  readonly keepAlive?: boolean | Exclude<Owner, 'person'>;
}

export class Provider<T> {
  readonly name: string;
  readonly keptFor: Owner | undefined;

  constructor(
    readonly createBehaviour: () => Behaviour<T>,
    { name = 'provider', keepAlive = false }: ProviderOptions = {},
  ) {
    this.name = name;
    this.keptFor = keepAlive === true ? 'person' : keepAlive || undefined;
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
    { name, keepAlive: 'device' },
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

/** The first state of an asynchronous build, which takes its answer in when it comes. */
export function buildAsync<T>(
  cell: Cell<AsyncValue<T>>,
  build: () => Promise<T> | T,
): AsyncValue<T> {
  const previous = cell.value;
  let result: Promise<T> | T;
  try {
    result = build();
  } catch (error) {
    return AsyncValue.error(error, previous);
  }
  if (!(result instanceof Promise)) return AsyncValue.data(result);
  result.then(
    (value) => cell.settle(AsyncValue.data(value)),
    (error) => cell.settle(AsyncValue.error(error, cell.value)),
  );
  return AsyncValue.loading(previous);
}
