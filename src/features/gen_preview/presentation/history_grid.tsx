/*
 * Shows the entries of the generation history as a grid of tiles and reports the chosen one to the
 * parent. The grid watches the history itself, while the parent decides which picture is shown and
 * passes its id back in. A tile turns its entry into a picture, and that picture, not the entry,
 * is what `onChoose` receives.
 */
import { useState } from 'react';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import type { GenerateHistory } from '@/features/gen_common/history/domain/generate_history';
import { useHistoryPicture } from '@/features/gen_common/history/presentation/use_history_picture';
import { generateHistoriesProvider } from '@/features/gen_common/history/state/generate_histories';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import styles from './history_grid.module.css';
import { SelectableImageV2 } from './selectable_image_v2';

const firstCount = 6;

interface Props {
  readonly shownId: string;
  readonly onChoose: (picture: GeneratedImage) => void;
}

/** The pictures of the last 24 hours, to open another one. */
export function HistoryGrid({ shownId, onChoose }: Props) {
  const l10n = useL10n();
  const { items } = useWatch(generateHistoriesProvider);
  const [isExpanded, setExpanded] = useState(false);
  // With 8 items the collapsed grid shows 6, and since 6 < 8 the button appears. Expanding shows
  // all 8 and removes the button.
  const entries = isExpanded ? items : items.slice(0, firstCount);
  return (
    <section className={styles.history}>
      <h2 className={styles.title}>{l10n.generateHistory}</h2>
      <div className={styles.grid}>
        {entries.map((entry) => (
          <HistoryTile
            key={entry.pictureId}
            entry={entry}
            isSelected={entry.pictureId === shownId}
            onChoose={onChoose}
          />
        ))}
      </div>
      {entries.length < items.length && (
        <button type="button" className={styles.more} onClick={() => setExpanded(true)}>
          {l10n.seeMore}
        </button>
      )}
    </section>
  );
}

interface TileProps {
  readonly entry: GenerateHistory;
  readonly isSelected: boolean;
  readonly onChoose: (picture: GeneratedImage) => void;
}

/**
 * A component of its own because `useHistoryPicture` is a hook, which must not be called inside
 * the `map` of the grid.
 */
function HistoryTile({ entry, isSelected, onChoose }: TileProps) {
  const l10n = useL10n();
  const picture = useHistoryPicture(entry);
  const isLoading = picture.compressedImageUrl === '';
  return (
    <SelectableImageV2
      isSelected={isSelected}
      isLoading={isLoading}
      url={picture.compressedImageUrl}
      width="100%"
      height={s(114)}
      label={picture.rawPrompt || l10n.illustration}
      onTap={() => {
        // The tile still takes taps while it is loading, so a picture without an address is
        // stopped here.
        if (!isLoading) onChoose(picture);
      }}
    />
  );
}
