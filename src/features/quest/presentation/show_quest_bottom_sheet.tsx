/*
 * Opens a bottom sheet with one row for each filter of the quest board and reports the chosen one
 * through a callback. The sheet keeps no choice of its own: the caller passes the current filter
 * in and has to store the new one.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { CircleIcon } from '@phosphor-icons/react/dist/csr/Circle';
import type { BuildContext } from '@/router';
import { controlNamesOf } from '@/shared/l10n/control_names';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { useSheetRow } from '@/shared/presentation/sheets/use_sheet_row';
import type { FilterOption } from '../domain/quest_board';
import styles from './show_quest_bottom_sheet.module.css';

/**
 * Each pair holds the filter that is reported and the key of its text in `l10n`. The rows appear
 * in this order. `as const` keeps the keys literal, so that `l10n[label]` is type-checked.
 */
const options = [
  ['toBeReceived', 'ongoingQuest'],
  ['locked', 'lockedQuest'],
  ['received', 'completedQuest'],
] as const;

/** Lets the user choose which quests the board shows. */
export function showQuestBottomSheet(
  context: BuildContext,
  current: FilterOption,
  onChosen: (filter: FilterOption) => void,
): void {
  const { l10n } = context;
  // `current` is captured when the sheet opens, so the check mark stays on that row until the
  // sheet is opened again.
  const rows = () => (
    <ul className={styles.items}>
      {options.map(([filter, label]) => (
        <QuestBottomSheetItem
          key={filter}
          label={l10n[label]}
          isCurrent={filter === current}
          onTap={() => onChosen(filter)}
        />
      ))}
    </ul>
  );
  showAppBottomSheet(context, rows, { label: controlNamesOf(l10n).filter });
}

interface Props {
  readonly label: string;
  readonly isCurrent: boolean;
  readonly onTap: () => void;
}

function QuestBottomSheetItem({ label, isCurrent, onTap }: Props) {
  // A double tap closes the sheet without choosing a filter.
  const onClick = useSheetRow(onTap, () => {});
  return (
    <li className={styles.item}>
      <button type="button" className={styles.row} aria-pressed={isCurrent} onClick={onClick}>
        {isCurrent ? (
          <CheckCircleIcon weight="fill" color="var(--primary)" />
        ) : (
          <CircleIcon color="var(--icons-disabled)" />
        )}
        {label}
      </button>
    </li>
  );
}
