/*
 * Shows the paged history as a list of cards, with a figure above it when there are none. The
 * screen watches `generateHistoriesProvider`: the list asks its notifier for further pages, and a
 * refresh invalidates the provider. The element of the first card goes through a shared ref to the
 * tutorial hook, which points at it.
 */
import { useCallback, useRef } from 'react';
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import { generateHistoriesProvider } from '@/features/gen_common/history/state/generate_histories';
import { AppHeader } from '@/features/header/presentation/app_header';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useProviderRef, useWatch } from '@/state/react';
import { GenerateHistoryCard } from './card/generate_history_card';
import { HistoryCardPlaceholder } from './card/history_card_placeholder';
import styles from './generate_history_screen.module.css';
import { useHistoryTutorial } from './use_history_tutorial';

/** The History tab: the pictures of the last 24 hours that were not posted. */
export function GenerateHistoryScreen() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const histories = useWatch(generateHistoriesProvider);
  // Filled when the card at index 0 mounts. Being a ref and not state, it doesn't cause another
  // render.
  const firstCard = useRef<HTMLElement>(null);
  // Without an item there is no card to point at, so the tutorial has to wait for the first one.
  useHistoryTutorial(firstCard, histories.items.length > 0);
  // Keeps the same function between renders, so the list isn't handed a new one each time. The
  // empty dependency list is correct only as long as the function uses nothing but `firstCard`,
  // which never changes its identity.
  const renderCard = useCallback(
    (entry: GenerateHistory, index: number) => (
      <GenerateHistoryCard entry={entry} ref={index === 0 ? firstCard : undefined} />
    ),
    [],
  );
  // Decides the page's style and the figure. The explanation and the list are rendered in both
  // cases.
  const isEmpty = isItemEmpty(histories);
  return (
    <AppPage
      head={<AppHeader title={l10n.historyTabTitle} shouldFetchLevel />}
      className={isEmpty ? styles.empty : styles.page}
      onRefresh={() => ref.invalidate(generateHistoriesProvider)}
    >
      {isEmpty && <img className={styles.figure} src={assets.tarnvikSize1} alt="" />}
      <p className={styles.explanation}>{l10n.generationHistoryExp}</p>
      <PagedList
        value={histories}
        onFetchNextPage={() => ref.notifier(generateHistoriesProvider).fetchNextPage()}
        renderItem={renderCard}
        estimatedHeight={180}
        gap={8}
        loading={
          <div className={styles.loading}>
            <HistoryCardPlaceholder />
            <HistoryCardPlaceholder />
            <HistoryCardPlaceholder />
          </div>
        }
      />
    </AppPage>
  );
}
