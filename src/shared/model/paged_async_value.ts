import type { AppException } from '@/shared/domain/app_exception';

/** What a paged list may hold: items that can be told apart. */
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
  /** The service's mark for the next page, in lists that page by mark and not by number. */
  readonly nextCursorValue?: string;
  /** The count that came with the first page. */
  readonly totalCount: number;
  readonly items: readonly T[];
}

/** The answer to the question for one page. */
export interface PageWithList<T> {
  readonly nextPage: number;
  readonly items: readonly T[];
  readonly hasNextPage: boolean;
  readonly totalCount: number;
  readonly nextCursorValue?: string;
}

/** Whether the list is known to hold nothing, as opposed to not being there yet. */
export function isItemEmpty({ fetchStatus, items }: PagedAsyncValue<Identifiable>): boolean {
  return (fetchStatus.kind === 'data' || fetchStatus.kind === 'lastData') && items.length === 0;
}
