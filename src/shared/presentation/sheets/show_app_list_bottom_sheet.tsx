import type { ReactNode } from 'react';
import { type BuildContext, useBuildContext } from '@/router';
import { controlNamesOf } from '@/shared/l10n/control_names';
import { showAppBottomSheet } from './show_app_bottom_sheet';
import styles from './show_app_list_bottom_sheet.module.css';
import { useTaps } from './use_taps';

export interface AppBottomSheetItem {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onTap: () => void;
  readonly onDoubleTap?: () => void;
  /** Of the icon and the label: red for what can't be undone. */
  readonly color?: string;
}

/** Shows what can be done with something, as a list at the bottom of the screen. */
export function showAppListBottomSheet(
  context: BuildContext,
  items: readonly AppBottomSheetItem[],
): void {
  const label = controlNamesOf(context.l10n).actions;
  showAppBottomSheet(context, () => <Items items={items} />, { label, hasHandle: true });
}

function Items({ items }: { readonly items: readonly AppBottomSheetItem[] }) {
  return (
    <ul className={styles.items}>
      {items.map((item) => (
        <li key={item.label} className={styles.item}>
          <Item {...item} />
        </li>
      ))}
    </ul>
  );
}

/** What the row does may open a page or a dialog, which should not meet the sheet on its way out. */
const closingTime = 200;

function Item({ icon, label, onTap, onDoubleTap, color }: AppBottomSheetItem) {
  const context = useBuildContext();
  const closeThen = (act: () => void) => () => {
    // A sheet that is on its way out has had its answer.
    if (!context.mounted) return;
    context.close();
    setTimeout(act, closingTime);
  };
  const onClick = useTaps(closeThen(onTap), onDoubleTap && closeThen(onDoubleTap));
  return (
    <button type="button" className={styles.row} style={{ color }} onClick={onClick}>
      <span className={styles.icon} style={{ color }}>
        {icon}
      </span>
      {label}
    </button>
  );
}
