import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import type { ColorDesignDto } from '@/shared/model/color_design_dto';
import { mayLeaveEdits } from '../dialogs/edit_reset_alert_dialog';
import styles from './icon_buttons.module.css';

/** The round back button over a finished picture. */
export function ReturnButton({ colorDesign }: { readonly colorDesign: ColorDesignDto }) {
  const names = useControlNames();
  const context = useBuildContext();
  const goBack = async () => {
    if (!(await mayLeaveEdits(context))) return;
    hapticImpact('light');
    context.close();
  };
  return (
    <button
      type="button"
      data-way-out
      className={styles.return}
      style={{ background: colorDesign.backgroundColor, color: colorDesign.iconColor }}
      aria-label={names.back}
      onClick={() => void goBack()}
    >
      <CaretLeftIcon weight="bold" />
    </button>
  );
}
