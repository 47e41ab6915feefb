import { type Result, valueOrThrow } from '@/shared/domain/result';
import { AsyncNotifier } from '@/state';

type Change<T> = (items: readonly T[]) => readonly T[];

/** A list that comes in one answer. */
export abstract class WholeListNotifier<T> extends AsyncNotifier<readonly T[]> {
  readonly #changes: Change<T>[] = [];

  protected abstract fetch(): Promise<Result<readonly T[]>>;

  override async build(): Promise<readonly T[]> {
    const fetched = valueOrThrow(await this.fetch());
    return this.#changes.reduce((items, change) => change(items), fetched);
  }

  /** Also holds for the answer that is on its way, which may be older than the change. */
  protected change(change: Change<T>): void {
    const { state } = this;
    if (state.kind === 'loading') this.#changes.push(change);
    if (state.value !== undefined) this.state = { ...state, value: change(state.value) };
  }
}
