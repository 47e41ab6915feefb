/*
 * Shows the paged lists in their typical states: endless, short, empty and failing. Pictures plays
 * the server and makes up its pages after a delay, and a provider family holds one notifier for
 * each kind. The tabs show these notifiers either as a masonry or as rows, both with pull to
 * refresh and loading of further pages.
 */
import { AppException } from '@/shared/domain/app_exception';
import { failure, success } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { delay } from '@/shared/utils/delay';
import { family, notifierProvider } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { type DrawnPicture, drawnPicture } from '../drawn_pictures';
import { PictureTile } from '../picture_tile';
import styles from './a_lists.module.css';

export const title = 'Lists';

type Kind = 'long' | 'short' | 'empty' | 'failing';

/**
 * A page with this many items counts as full, which is also the sign that another one follows.
 */
const pageSize = 20;

class Pictures extends PagedAsyncStateNotifier<DrawnPicture> {
  /**
   * Belongs to the notifier and is not reset by a refresh, so the failure comes once in the life
   * of each notifier.
   */
  #hasFailed = false;

  constructor(private readonly kind: Kind) {
    super();
  }

  /**
   * Pages count from 1. For 'failing', page 1 succeeds, the first request for page 2 returns a
   * failure, and a second try for page 2 delivers its items. The failure is returned as a result
   * and not thrown.
   */
  protected override async fetch(page: number) {
    await delay(700);
    // Only the first try for the second page fails.
    if (this.kind === 'failing' && page === 2 && !this.#hasFailed) {
      this.#hasFailed = true;
      return failure(AppException.fromRawException('The gallery fails on purpose'));
    }
    // For 'long' and 'failing' the size equals pageSize, so hasNextPage is true on every page and
    // the list has no end. For 'short' it is 3 and for 'empty' 0, so both stop after page 1.
    const size = { long: pageSize, failing: pageSize, short: 3, empty: 0 }[this.kind];
    // Page 1 starts at picture 0 and page 2 at (2 - 1) * 20 = 20, so page 2 holds pictures 20 to
    // 39 and no picture repeats.
    const first = (page - 1) * pageSize;
    return success({
      items: Array.from({ length: size }, (_, index) => drawnPicture(first + index)),
      nextPage: page + 1,
      hasNextPage: size === pageSize,
      totalCount: size,
    });
  }
}

/**
 * The kind is the key of the family, so the first two tabs, both 'long', share one notifier: pages
 * loaded in one also show in the other.
 */
const picturesProvider = family((kind: Kind) => notifierProvider(() => new Pictures(kind)));

/**
 * The labels and the pages are two separate lists joined by the same tabs object, so they must
 * keep the same order and number. The third label, Short, goes with the third page, the rows of
 * kind 'short'.
 */
export function Section() {
  const tabs = useAppTabs();
  return (
    <div className={styles.screen}>
      <ScrollArea>
        <div className={styles.header}>A header that scrolls along</div>
        <AppTabBar tabs={tabs} label="Lists" isScrollable>
          <span>Masonry</span>
          <span>List</span>
          <span>Short</span>
          <span>Empty</span>
          <span>Failing</span>
        </AppTabBar>
        <AppTabPages tabs={tabs}>
          <Masonry kind="long" />
          <Rows kind="long" />
          <Rows kind="short" />
          <Rows kind="empty" />
          <Masonry kind="failing" />
        </AppTabPages>
      </ScrollArea>
    </div>
  );
}

/**
 * Looking the provider up during render is fine because the family gives the same provider for the
 * same kind. The watched value goes down to the list, and refresh and fetchNextPage go back to the
 * notifier.
 */
function Masonry({ kind }: { readonly kind: Kind }) {
  const ref = useProviderRef();
  const provider = picturesProvider(kind);
  return (
    <AppRefreshIndicator onRefresh={() => ref.notifier(provider).refresh()}>
      <PagedMasonry
        value={useWatch(provider)}
        onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
        renderItem={(picture) => <PictureTile picture={picture} />}
      />
    </AppRefreshIndicator>
  );
}

/**
 * Works like Masonry but with a plain list, which also takes an estimated row height of 64.
 */
function Rows({ kind }: { readonly kind: Kind }) {
  const ref = useProviderRef();
  const provider = picturesProvider(kind);
  return (
    <AppRefreshIndicator onRefresh={() => ref.notifier(provider).refresh()}>
      <PagedList
        value={useWatch(provider)}
        onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
        estimatedHeight={64}
        renderItem={(picture) => (
          <div className={styles.row}>
            <img src={picture.address} alt="" />
            {picture.title}
          </div>
        )}
      />
    </AppRefreshIndicator>
  );
}
