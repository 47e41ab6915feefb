import { CaretRightIcon } from '@phosphor-icons/react/dist/csr/CaretRight';
import { type Action, useBusyAction } from './buttons/use_busy_action';
import { AppCircularProgressIndicator } from './layout/app_circular_progress_indicator';
import styles from './settings_list.module.css';

interface Props {
  readonly title: string;
  /** Shown below the title. */
  readonly note?: string | undefined;
  /** If it returns a promise, the row is busy until that settles. */
  readonly onTap: Action;
}

/** A row of a settings screen that opens something. */
export function SettingsListItem({ title, note, onTap }: Props) {
  const { isBusy, run } = useBusyAction(onTap);
  return (
    <button
      type="button"
      className={styles.item}
      aria-busy={isBusy}
      aria-disabled={isBusy}
      onClick={run}
    >
      <span>
        {title} {note && <span className={styles.note}>{note}</span>}
      </span>
      {isBusy ? (
        <AppCircularProgressIndicator radius={8} strokeWidth={2} />
      ) : (
        <CaretRightIcon className={styles.caret} />
      )}
    </button>
  );
}
