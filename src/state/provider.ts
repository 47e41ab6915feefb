import { AsyncValue } from './async_value';

/** How code outside a build uses providers: screens, use cases and the methods of notifiers. */
export interface Ref {
  /** The current value, without subscribing to it. */
  read<T>(provider: Provider<T>): T;
  /** The object that changes a provider's state. Each build has its own: don't store it. */
  notifier<N>(provider: NotifierProvider<N, unknown>): N;
  /** The first value (or error) of an asynchronous provider once it is not loading. */
  future<T>(provider: Provider<AsyncValue<T>>): Promise<T>;
  /** Subscribes to changes. Returns the function that unsubscribes. */
  listen<T>(provider: Provider<T>, listener: Listener<T>): () => void;
  /**
   * Ends the provider's build. The next one starts at once if there are subscribers, otherwise at
   * the next read. An asynchronous provider keeps its last value while it loads.
   */
  invalidate(provider: Provider<unknown>): void;
  /** A logout: drops all state that is kept alive for the person or a guest. */
  personLeaves(): void;
  /**
   * A log-in: resets all state but the device's, also that of screens which are still open. A
   * guest's state is kept if the guest has signed up.
   */
  personComes(who: { readonly isNewAccount: boolean }): void;
}

/** What a provider's build receives. The build depends on everything that it watches. */
export interface BuildRef extends Ref {
  /** Call it before the first `await`. After that, it only reads. */
  watch<T>(provider: Provider<T>): T;
  /** Runs when this build ends: at an invalidation, before the next build, and at disposal. */
  onDispose(callback: () => void): void;
  invalidateSelf(): void;
}

export type Listener<T> = (value: T, previous: T | undefined) => void;

/** One build's access to its provider's state. */
export interface Cell<T> {
  /** Initially the value of the previous build. */
  readonly value: T | undefined;
  readonly ref: BuildRef;
  /** Ignored once the build has ended. This is the one guard against late answers. */
  set(value: T): void;
}

/** What one container keeps for one provider: how to build it, and its notifier if it has one. */
export interface Behaviour<T> {
  build(cell: Cell<T>): T;
  readonly notifier?: unknown;
}

export type Owner = 'person' | 'guest' | 'device';

export interface ProviderOptions {
  readonly name?: string;
  /**
   * Keeps the state when nothing watches it: `true` until the next log-in or logout, `'guest'` also
   * through a guest's sign-up, `'device'` as long as the client runs.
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

/** A value computed from other providers. */
export function provider<T>(build: (ref: BuildRef) => T, options?: ProviderOptions): Provider<T> {
  return new Provider(() => ({ build: (cell) => build(cell.ref) }), options);
}

/** A provider whose value start-up supplies as an override. */
export function overriddenProvider<T>(name: string): Provider<T> {
  return provider<T>(
    () => {
      throw new Error(`${name} is not implemented: the container must override it`);
    },
    { name, keepAlive: 'device' },
  );
}

/** A value that is loaded asynchronously. The answer to an outdated build is dropped. */
export function asyncProvider<T>(
  build: (ref: BuildRef) => Promise<T> | T,
  options?: ProviderOptions,
): AsyncProvider<T> {
  return new Provider<AsyncValue<T>>(
    () => ({ build: (cell) => buildAsync(cell, () => build(cell.ref)) }),
    options,
  );
}

/** Returns the initial state of an asynchronous build; its answer settles the cell later. */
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
    (value) => cell.set(AsyncValue.data(value)),
    (error) => cell.set(AsyncValue.error(error, cell.value)),
  );
  return AsyncValue.loading(previous);
}
