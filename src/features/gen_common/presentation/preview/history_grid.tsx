/*
 * Shows the entries of the shared history list as tiles and hands a tapped one to the parent
 * through onChoose. The parent owns the selection and passes it back as shownId, while the grid
 * itself remembers just whether it was expanded.
 */
import { useState } from 'react';
import type { GenerateHistory } from '@/features/gen_history/domain/generate_history';
import { generateHistoriesProvider } from '@/features/gen_history/state/generate_histories';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import styles from './history_grid.module.css';
import { SelectableImageV2 } from './selectable_image_v2';

const firstCount = 6;

interface Props {
  readonly shownId: string;
  readonly onChoose: (entry: GenerateHistory) => void;
}

/** The pictures of the last 24 hours, to look at another one. */
export function HistoryGrid({ shownId, onChoose }: Props) {
  const l10n = useL10n();
  const { items } = useWatch(generateHistoriesProvider);
  const [isExpanded, setExpanded] = useState(false);
  // With 9 entries the first render shows 6, and 6 < 9 brings up the button below. After a press
  // both lengths are 9 and the button goes away, so the grid can't be folded again while it stays
  // mounted.
  const entries = isExpanded ? items : items.slice(0, firstCount);
  return (
    <section className={styles.history}>
      <h2 className={styles.title}>{l10n.generateHistory}</h2>
      <div className={styles.grid}>
        {entries.map((entry) => {
          // One flag drives both the loading look and the guard in onTap, so a tile shown as
          // loading can't be chosen.
          const isLoading = entry.compressedImageUrl === '';
          return (
            <SelectableImageV2
              key={entry.pictureId}
              isSelected={entry.pictureId === shownId}
              isLoading={isLoading}
              url={entry.compressedImageUrl}
              width="100%"
              height={s(114)}
              label={entry.rawPrompt || l10n.illustration}
              onTap={() => {
                if (!isLoading) onChoose(entry);
              }}
            />
          );
        })}
      </div>
      {entries.length < items.length && (
        <button type="button" className={styles.more} onClick={() => setExpanded(true)}>
          {l10n.seeMore}
        </button>
      )}
    </section>
  );
}
