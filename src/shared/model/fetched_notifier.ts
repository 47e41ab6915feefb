import { type Result, valueOrThrow } from '@/shared/domain/result';
import { AsyncNotifier } from '@/state';

/** A value that is fetched in one request, and may change while that is in flight. */
export abstract class FetchedNotifier<T> extends AsyncNotifier<T> {
  /** Applied to the answer, which may be older than these changes. */
  readonly #changesInFlight: ((value: T) => T)[] = [];

  protected abstract fetch(): Promise<Result<T>>;

  override async build(): Promise<T> {
    const fetched = valueOrThrow(await this.fetch());
    return this.#changesInFlight.reduce((value, change) => change(value), fetched);
  }

  protected change(change: (value: T) => T): void {
    const { state } = this;
    if (state.kind === 'loading') this.#changesInFlight.push(change);
    if (state.value === undefined) return;
    const value = change(state.value);
    if (value !== state.value) this.state = { ...state, value };
  }
}
