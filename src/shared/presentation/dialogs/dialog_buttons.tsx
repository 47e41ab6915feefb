import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { AppElevatedButton } from '../buttons/app_elevated_button';
import { AppOutlinedButton } from '../buttons/app_outlined_button';
import type { Action } from '../buttons/use_busy_action';

interface ConfirmProps {
  readonly onPressed: Action;
  readonly isDestructive?: boolean;
  readonly text?: string | undefined;
  readonly color?: string | undefined;
}

/** Busy while its action runs. The action must close the dialog itself. */
export function DialogConfirmButton({
  onPressed,
  isDestructive = false,
  text,
  color,
}: ConfirmProps) {
  const l10n = useL10n();
  return (
    <AppElevatedButton
      height={s(40)}
      width="100%"
      color={color ?? (isDestructive ? 'var(--red)' : 'var(--primary)')}
      text={text ?? (isDestructive ? l10n.tryDelete : l10n.yes)}
      onPressed={onPressed}
    />
  );
}

interface CancelProps {
  /** Closes the dialog by default. */
  readonly onPressed?: (() => void) | undefined;
  readonly text?: string | undefined;
  readonly foregroundColor?: string | undefined;
  readonly borderColor?: string | undefined;
}

export function DialogCancelButton({
  onPressed,
  text,
  foregroundColor = 'var(--text-high-emphasis)',
  borderColor = 'var(--text-high-emphasis)',
}: CancelProps) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  return (
    <div data-way-out>
      <AppOutlinedButton
        height={s(40)}
        width="100%"
        foregroundColor={foregroundColor}
        borderColor={borderColor}
        text={text ?? l10n.cancel}
        onPressed={onPressed ?? (() => dialog.close())}
      />
    </div>
  );
}
