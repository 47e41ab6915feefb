import { AppException } from '@/shared/domain/app_exception';
import { failure, type Result } from '@/shared/domain/result';
import { Notifier } from '@/state';
import type { Identifiable, PagedAsyncValue, PageWithList } from './paged_async_value';

type Edit<T> = (items: readonly T[]) => readonly T[];

/**
 * The state of a list that is fetched page by page. Its status is the lock: it changes before the
 * request starts, so that only one is in flight.
 */
export abstract class PagedAsyncStateNotifier<T extends Identifiable> extends Notifier<
  PagedAsyncValue<T>
> {
  /**
   * Changes made since the page in flight was requested. They are applied to it when it arrives.
   */
  #editsInFlight: Edit<T>[] = [];
  #nextPage = 1;

  /** Fetches one page. In a list with cursors, the next one is in the state's `nextCursorValue`. */
  protected abstract fetch(page: number): Promise<Result<PageWithList<T>>>;

  /** Override it for a list that is sorted, whatever order its items arrive in. */
  protected inOrder(items: readonly T[]): readonly T[] {
    return items;
  }

  build(): PagedAsyncValue<T> {
    this.state = { fetchStatus: { kind: 'loading' }, items: [] };
    void this.#load(1);
    return this.state;
  }

  async refresh(): Promise<void> {
    if (this.#isFetching) return;
    this.state = { ...this.state, fetchStatus: { kind: 'loading' }, items: [] };
    await this.#load(1);
  }

  async fetchNextPage(): Promise<void> {
    const { kind } = this.state.fetchStatus;
    if (kind !== 'data' && kind !== 'pagingError') return;
    this.state = { ...this.state, fetchStatus: { kind: 'paging' } };
    await this.#load(this.#nextPage);
  }

  /** Moves or adds an item to the front. It stays there if a later page contains it again. */
  protected putFirst(item: T): void {
    this.state = { ...this.state, items: withoutRepeats([item, ...this.state.items]) };
  }

  /** Appends items that the list doesn't have yet. `inOrder` may then move them. */
  protected putLast(...items: readonly T[]): void {
    const all = withoutRepeats([...this.state.items, ...items]);
    this.state = { ...this.state, items: this.inOrder(all) };
  }

  /**
   * `change` is also applied to the page in flight, which may be newer: set values, don't increment
   * them.
   */
  protected updateItem(contentId: string, change: (item: T) => T): void {
    this.updateItems((item) => (item.contentId === contentId ? change(item) : item));
  }

  /** Like `updateItem`, for many items at once, such as all posts of one person. */
  protected updateItems(change: (item: T) => T): void {
    this.#edit((items) => items.map(change));
  }

  protected removeItem(contentId: string): void {
    this.removeItems((item) => item.contentId === contentId);
  }

  protected removeItems(isGone: (item: T) => boolean): void {
    this.#edit((items) => items.filter((item) => !isGone(item)));
  }

  get #isFetching(): boolean {
    const { kind } = this.state.fetchStatus;
    return kind === 'loading' || kind === 'paging';
  }

  #edit(edit: Edit<T>): void {
    if (this.#isFetching) this.#editsInFlight.push(edit);
    this.state = { ...this.state, items: edit(this.state.items) };
  }

  async #load(page: number): Promise<void> {
    this.#editsInFlight = [];
    const answer = await this.fetch(page).catch((error) =>
      failure(AppException.fromRawException(error)),
    );
    if (!answer.ok) {
      const kind = page === 1 ? 'error' : 'pagingError';
      this.state = { ...this.state, fetchStatus: { kind, error: answer.error } };
      return;
    }
    const { items, hasNextPage, nextCursorValue } = answer.value;
    const arrived = this.#editsInFlight.reduce((edited, edit) => edit(edited), items);
    this.#nextPage = page + 1;
    this.state = {
      fetchStatus: { kind: hasNextPage ? 'data' : 'lastData' },
      nextCursorValue,
      items: this.inOrder(withoutRepeats([...this.state.items, ...arrived])),
    };
  }
}

/**
 * Items move between pages while the user reads, so a later page can repeat some of an earlier one.
 */
function withoutRepeats<T extends Identifiable>(items: readonly T[]): readonly T[] {
  const seen = new Set<string>();
  return items.filter(({ contentId }) => {
    if (seen.has(contentId)) return false;
    seen.add(contentId);
    return true;
  });
}
