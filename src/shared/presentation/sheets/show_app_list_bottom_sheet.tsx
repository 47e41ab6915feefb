import type { ReactNode } from 'react';
import type { BuildContext } from '@/router';
import { controlNamesOf } from '@/shared/l10n/control_names';
import { showAppBottomSheet } from './show_app_bottom_sheet';
import styles from './show_app_list_bottom_sheet.module.css';
import { useSheetRow } from './use_sheet_row';

export interface AppBottomSheetItem {
  readonly icon: ReactNode;
  readonly label: string;
  readonly onTap: () => void;
  readonly onDoubleTap?: () => void;
  /** The colour of the icon and the label: red for what can't be undone. */
  readonly color?: string;
}

/** Opens a menu of actions at the bottom of the screen. */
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

function Item({ icon, label, onTap, onDoubleTap, color }: AppBottomSheetItem) {
  const onClick = useSheetRow(onTap, onDoubleTap);
  return (
    <button type="button" className={styles.row} style={{ color }} onClick={onClick}>
      <span className={styles.icon} style={{ color }}>
        {icon}
      </span>
      {label}
    </button>
  );
}
