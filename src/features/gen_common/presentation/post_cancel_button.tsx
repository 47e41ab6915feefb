import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { EditResetAlertDialog } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { s } from '@/shared/themes/scale';

interface Props {
  readonly iconSize: number;
  /** Whether there are edits that would be lost; the user is then asked first. */
  readonly isEdited: boolean;
  readonly onCancel: () => void;
}

export function PostCancelButton({ iconSize, isEdited, onCancel }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ask = () =>
    void showAppDialog(context, (dialog) => (
      <EditResetAlertDialog
        onConfirm={() => {
          dialog.close();
          onCancel();
        }}
      />
    ));
  return (
    <AppIconButton
      icon={
        <XIcon
          weight="bold"
          style={{ fontSize: s(iconSize), color: 'var(--icons-medium-emphasis)' }}
        />
      }
      label={l10n.close}
      onPressed={isEdited ? ask : onCancel}
    />
  );
}
