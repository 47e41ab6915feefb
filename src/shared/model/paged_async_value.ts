import type { AppException } from '@/shared/domain/app_exception';
import { type Result, success } from '@/shared/domain/result';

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
  /** The cursor of the next page, in lists that the service pages by cursor instead of number. */
  readonly nextCursorValue?: string;
  readonly items: readonly T[];
}

/** The service's answer for one page. */
export interface PageWithList<T> {
  readonly items: readonly T[];
  readonly hasNextPage: boolean;
  readonly nextCursorValue?: string;
}

/** A page of a list that ends at its first empty page. */
export function plainPage<T>(answer: Result<readonly T[]>): Result<PageWithList<T>> {
  if (!answer.ok) return answer;
  return success({ items: answer.value, hasNextPage: answer.value.length > 0 });
}

/** Whether the list is known to be empty, as opposed to not loaded yet. */
export function isItemEmpty({ fetchStatus, items }: PagedAsyncValue<Identifiable>): boolean {
  return (fetchStatus.kind === 'data' || fetchStatus.kind === 'lastData') && items.length === 0;
}
