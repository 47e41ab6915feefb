import type { AppException } from '@/shared/domain/app_exception';

/** The items of a paged list have an id. */
export interface Identifiable {
  readonly contentId: string;
}

export type PagedFetchStatus =
  | { readonly kind: 'data' | 'lastData' | 'loading' | 'paging' }
  | { readonly kind: 'error' | 'pagingError'; readonly error: AppException };

/** A list that grows page by page. */
export interface PagedAsyncValue<T extends Identifiable> {
  readonly fetchStatus: PagedFetchStatus;
  readonly nextPage: number;
  /** The cursor of the next page, in lists that the service pages by cursor instead of number. */
  readonly nextCursorValue?: string;
  /** The total that came with the first page. */
  readonly totalCount: number;
  readonly items: readonly T[];
}

/** The service's answer for one page. */
export interface PageWithList<T> {
  readonly nextPage: number;
  readonly items: readonly T[];
  readonly hasNextPage: boolean;
  readonly totalCount: number;
  readonly nextCursorValue?: string;
}

/** Whether the list is known to be empty, as opposed to not loaded yet. */
export function isItemEmpty({ fetchStatus, items }: PagedAsyncValue<Identifiable>): boolean {
  return (fetchStatus.kind === 'data' || fetchStatus.kind === 'lastData') && items.length === 0;
}
