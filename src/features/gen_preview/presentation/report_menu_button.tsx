/*
 * Renders the three-dot button that opens the report menu for the picture with the given id. It
 * takes its styles from the module of `ResultPicture`, which places it inside its frame, so a
 * change there affects both.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { showReportMenuBottomSheet } from '@/features/post/presentation/menu/post_menu';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useProviderRef } from '@/state/react';
import styles from './result_picture.module.css';

export function ReportMenuButton({ pictureId }: { readonly pictureId: string }) {
  const names = useControlNames();
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <button
      type="button"
      className={styles.menu}
      aria-label={names.actions}
      onClick={() => showReportMenuBottomSheet(context, ref, pictureId)}
    >
      <DotsThreeIcon weight="bold" />
    </button>
  );
}
