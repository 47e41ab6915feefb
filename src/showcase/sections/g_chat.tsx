import { PagedList } from '@/shared/presentation/lists/paged_list';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef, useWatch } from '@/state/react';
import { picturesProvider } from '../pictures_provider';
import styles from './a_lists.module.css';

export const title = 'Upwards';

const provider = picturesProvider('long');

/** A list that begins at the bottom, as a chat does. */
export function Section() {
  const ref = useProviderRef();
  return (
    <div className={styles.screen}>
      <ScrollArea isReversed>
        <PagedList
          value={useWatch(provider)}
          onFetchNextPage={() => ref.notifier(provider).fetchNextPage()}
          estimatedHeight={64}
          renderItem={(picture, index) => (
            <p style={{ padding: 12 }}>{`${picture.title}. `.repeat(1 + (index % 7))}</p>
          )}
        />
      </ScrollArea>
    </div>
  );
}
