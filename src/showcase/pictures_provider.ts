/*
 * Serves drawn pictures page by page after a short wait, with one provider for each kind of feed,
 * so that lists can be seen long, short, empty and failing.
 */
import { AppException } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import { delay } from '@/shared/utils/delay';
import { family, notifierProvider } from '@/state';
import { type DrawnPicture, drawnPicture } from './drawn_pictures';

export type Kind = 'long' | 'short' | 'empty' | 'failing';

const pageSize = 20;

class Pictures extends PagedAsyncStateNotifier<DrawnPicture> {
  /**
   * Belongs to one notifier, so a newly created one fails again.
   */
  #hasFailed = false;

  constructor(private readonly kind: Kind) {
    super();
  }

  protected override async fetch(page: number) {
    await delay(700);
    // Only the first try for the second page fails.
    if (this.kind === 'failing' && page === 2 && !this.#hasFailed) {
      // Set before the failure is returned, so that the next try for page 2 gets through.
      this.#hasFailed = true;
      return failure(AppException.fromRawException('The showcase fails on purpose'));
    }
    // Only a full page promises another: `long` and `failing` never end, while `short` and `empty`
    // stop after the first.
    const size = { long: pageSize, failing: pageSize, short: 3, empty: 0 }[this.kind];
    // Pages count from 1: page 2 starts at index 20.
    const first = (page - 1) * pageSize;
    return success({
      items: Array.from({ length: size }, (_, index) => drawnPicture(first + index)),
      hasNextPage: size === pageSize,
    });
  }
}

export const picturesProvider = family((kind: Kind) => notifierProvider(() => new Pictures(kind)));
