/*
 * Turns the changing states of an asynchronous provider into promises. Every loading state in a
 * row gives the same promise, and the first answer settles it.
 */
import { type AsyncProvider, type Cell, Provider } from './provider';

/**
 * Each value refers to its key, which in a WeakMap keeps neither of them alive.
 */
const futures = new WeakMap<Provider<unknown>, Provider<unknown>>();

/** The provider behind `watchFuture`: one promise from the start of loading to the answer. */
export function futureOf<T>(source: AsyncProvider<T>): Provider<Promise<T>> {
  const known = futures.get(source) as Provider<Promise<T>> | undefined;
  if (known !== undefined) return known;
  const future = createFuture(source);
  futures.set(source, future);
  return future;
}

function createFuture<T>(source: AsyncProvider<T>): Provider<Promise<T>> {
  const createBehaviour = () => {
    let pending: PromiseWithResolvers<T> | undefined;
    return {
      eager: true,
      build({ ref }: Cell<Promise<T>>) {
        const state = ref.watch(source);
        if (state.kind === 'loading') {
          pending ??= withResolvers<T>();
          return pending.promise;
        }
        // The answer returns the promise already handed out, so the node sees no new value and
        // watchers aren't rebuilt. Without a preceding loading state, a new promise is settled at
        // once.
        const answered = pending ?? withResolvers<T>();
        pending = undefined;
        if (state.kind === 'data') answered.resolve(state.value);
        else answered.reject(state.error);
        return answered.promise;
      },
    };
  };
  return new Provider(createBehaviour, { name: `${source.name}.future` });
}

interface PromiseWithResolvers<T> {
  readonly promise: Promise<T>;
  readonly resolve: (value: T) => void;
  readonly reject: (error: unknown) => void;
}

function withResolvers<T>(): PromiseWithResolvers<T> {
  let resolve!: (value: T) => void;
  let reject!: (error: unknown) => void;
  // The executor runs synchronously, so both functions are assigned before the return.
  const promise = new Promise<T>((onValue, onError) => {
    resolve = onValue;
    reject = onError;
  });
  // The watcher may be disposed by then: an answer that nobody awaits is no unhandled rejection.
  promise.catch(() => {});
  return { promise, resolve, reject };
}
