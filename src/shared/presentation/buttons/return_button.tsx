import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import type { ColorDesignDto } from '@/shared/model/color_design_dto';
import { EditResetAlertDialog } from '../dialogs/edit_reset_alert_dialog';
import { showAppDialog } from '../dialogs/show_app_dialog';
import styles from './icon_buttons.module.css';

interface Props {
  readonly colorDesign: ColorDesignDto;
  /** Whether there are unsaved edits: the user is then asked first. */
  readonly needsConfirmation: boolean;
  /** Called when the user discards the edits. */
  readonly onDiscard: () => void;
}

/** The round back button over a finished picture. */
export function ReturnButton({ colorDesign, needsConfirmation, onDiscard }: Props) {
  const names = useControlNames();
  const context = useBuildContext();
  const goBack = () => {
    hapticImpact('light');
    context.close();
  };
  const ask = () =>
    showAppDialog(context, (dialog) => (
      <EditResetAlertDialog
        onConfirm={() => {
          onDiscard();
          dialog.close();
          goBack();
        }}
      />
    ));
  return (
    <button
      type="button"
      className={styles.return}
      style={{ background: colorDesign.backgroundColor, color: colorDesign.iconColor }}
      aria-label={names.back}
      onClick={needsConfirmation ? ask : goBack}
    >
      <CaretLeftIcon weight="bold" />
    </button>
  );
}
