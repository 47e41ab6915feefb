/*
 * Shows the history as a grid of pictures in sections by age. The items come from the shared
 * `generateHistoriesProvider`; opening the page or refreshing it calls `refresh` on the notifier,
 * and reaching for more calls `fetchNextPage`. Each render splits the loaded items into groups
 * again. With an empty history, a notice and the optional suggestion take the place of the
 * explanation.
 */
import type { ReactNode } from 'react';
import {
  elapsedTimeText,
  historyGroups,
} from '@/features/gen_common/history/domain/history_groups';
import { generateHistoriesProvider } from '@/features/gen_common/history/state/generate_histories';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { PagingContainer } from '@/shared/presentation/lists/paging_container';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './grouped_history.module.css';
import { HistoryItem } from './history_item';

interface Props {
  readonly title: string;
  /** Shown below the text that there are no pictures. */
  readonly suggestion?: ReactNode;
}

/** A page with the pictures of the last 24 hours, grouped by age. */
export function GroupedHistory({ title, suggestion }: Props) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const histories = useWatch(generateHistoriesProvider);
  // Passes on the result of the notifier's `refresh`, so that the page's refresh handling receives
  // it.
  const refresh = () => ref.notifier(generateHistoriesProvider).refresh();
  // The provider may still hold items from another screen, so the page asks for fresh ones when it
  // opens. `void` keeps the result away from the mount hook.
  useOnMount(() => void refresh());
  // Ages are measured from the time of the render, so a picture moves to an older group only when
  // the page renders again. `elapsed` is the key of a section and must therefore differ between
  // groups. The paging container stays in place for an empty history too, since it also receives
  // the fetch status.
  return (
    <AppPage head={<AppBar title={title} />} className={styles.page} onRefresh={refresh}>
      {isItemEmpty(histories) ? (
        <>
          <p className={styles.nothing}>{l10n.noGenerationHistory}</p>
          {suggestion}
        </>
      ) : (
        <p className={styles.explanation}>{l10n.generationHistoryExp}</p>
      )}
      <PagingContainer
        status={histories.fetchStatus}
        onFetchNextPage={() => ref.notifier(generateHistoriesProvider).fetchNextPage()}
      >
        {historyGroups(histories.items, Date.now()).map(({ elapsed, entries }) => (
          <section key={elapsed}>
            <h2 className={styles.age}>{elapsedTimeText(l10n, elapsed)}</h2>
            <div className={styles.grid}>
              {entries.map((entry) => (
                <HistoryItem key={entry.pictureId} entry={entry} />
              ))}
            </div>
          </section>
        ))}
      </PagingContainer>
    </AppPage>
  );
}
