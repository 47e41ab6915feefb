/*
 * Shows the themes of any theme list provider as cards and fetches further pages as PagedList asks
 * for them. What differs between lists, namely the provider, the notice for an empty one and the
 * look while loading, comes in through props.
 */
import type { ReactNode } from 'react';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useProviderRef, useWatch } from '@/state/react';
import type { GenTheme } from '../../domain/gen_theme';
import type { ThemeListProvider } from '../../state/theme_lists';
import { ShimmerThemeItem, ThemeItem } from './theme_item';
import styles from './theme_list.module.css';

interface Props {
  readonly list: ThemeListProvider;
  /** Shown in place of an empty list. */
  readonly empty?: ReactNode;
  /** False shows a spinner while the list loads. */
  readonly hasPlaceholders?: boolean;
}

/**
 * Built once for the module and shared by all lists, as the placeholders depend on no props.
 */
const placeholders = (
  <div className={styles.placeholders}>
    {Array.from({ length: 20 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <ShimmerThemeItem key={index} />
    ))}
  </div>
);

/**
 * Defined outside the component so that PagedList gets the same function on each render.
 */
const renderTheme = (theme: GenTheme, index: number) => <ThemeItem theme={theme} index={index} />;

/** Cards of themes, inside a ScrollArea. */
export function ThemeList({ list, empty, hasPlaceholders = true }: Props) {
  const ref = useProviderRef();
  const themes = useWatch(list);
  // A list without an empty prop shows nothing in place of missing themes. The heights and the gap
  // are estimates for PagedList and should follow the card's real size.
  return (
    <div className={styles.list}>
      {isItemEmpty(themes) && empty}
      <PagedList
        value={themes}
        onFetchNextPage={() => ref.notifier(list).fetchNextPage()}
        renderItem={renderTheme}
        estimatedHeight={82}
        gap={8}
        loading={hasPlaceholders ? placeholders : undefined}
      />
    </div>
  );
}
