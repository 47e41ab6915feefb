/** The state of an asynchronous value. The last value stays available while a new one loads. */
export type AsyncValue<T> =
  | { readonly kind: 'loading'; readonly value?: T }
  | { readonly kind: 'data'; readonly value: T }
  | { readonly kind: 'error'; readonly error: unknown; readonly value?: T };

export const AsyncValue = {
  loading<T>(previous?: AsyncValue<T>): AsyncValue<T> {
    return previous?.value === undefined
      ? { kind: 'loading' }
      : { kind: 'loading', value: previous.value };
  },
  data<T>(value: T): AsyncValue<T> {
    return { kind: 'data', value };
  },
  error<T>(error: unknown, previous?: AsyncValue<T>): AsyncValue<T> {
    return previous?.value === undefined
      ? { kind: 'error', error }
      : { kind: 'error', error, value: previous.value };
  },
};
