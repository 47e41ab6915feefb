/*
 * Lays emblems out as a row of picture buttons that open `ContestEmblemDialog`. The holder has no
 * effect on the row; it is handed on to the dialog, which needs it to load the details.
 */
import type { Emblem, EmblemHolder } from '@/features/profile/domain/emblem';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import type { Length } from '@/shared/themes/scale';
import { ContestEmblemDialog } from './contest_emblem_dialog';
import styles from './emblem_list_view.module.css';

interface Props {
  /**
   * `emblemId` serves as the React key, so an id must not occur twice in one list.
   */
  readonly emblems: readonly Emblem[];
  readonly holder: EmblemHolder;
  /**
   * Sets both the height of the row and the size of the pictures, which keeps the two equal: with
   * `s(64)` the row is one picture high.
   */
  readonly iconSize: Length;
}

/** As many emblems as fit in a row. A tap shows what one was won for. */
export function EmblemListView({ emblems, holder, iconSize }: Props) {
  const context = useBuildContext();
  const names = useControlNames();
  const open = (emblem: Emblem) =>
    showAppDialog(context, () => <ContestEmblemDialog emblem={emblem} holder={holder} />);
  return (
    <div className={styles.row} style={{ height: iconSize }}>
      {emblems.map((emblem) => (
        <button
          key={emblem.emblemId}
          type="button"
          className={styles.emblem}
          aria-label={names.emblem}
          onClick={() => open(emblem)}
        >
          <FitNetworkImage url={emblem.s3} size={iconSize} />
        </button>
      ))}
    </div>
  );
}
