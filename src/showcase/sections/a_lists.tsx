import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef, useWatch } from '@/state/react';
import { PictureTile, pictureTileShape } from '../picture_tile';
import { type Kind, picturesProvider } from '../pictures_provider';
import styles from './a_lists.module.css';

export const title = 'Lists';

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

function Masonry({ kind }: { readonly kind: Kind }) {
  const ref = useProviderRef();
  const provider = picturesProvider(kind);
  return (
    <AppRefreshIndicator onRefresh={() => ref.notifier(provider).refresh()}>
      <PagedMasonry
        value={useWatch(provider)}
        onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
        shape={pictureTileShape}
        renderItem={(picture) => <PictureTile picture={picture} />}
      />
    </AppRefreshIndicator>
  );
}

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
