/*
 * Draws a bold cross that reports its press through onCancel and does nothing more, so asking for
 * confirmation or closing a screen is up to the caller.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { s } from '@/shared/themes/scale';

interface Props {
  /**
   * Given unscaled: s() is applied here, so a caller must not scale it first.
   */
  readonly iconSize: number;
  readonly onCancel: () => void;
}

export function PostCancelButton({ iconSize, onCancel }: Props) {
  const l10n = useL10n();
  return (
    <AppIconButton
      icon={
        <XIcon
          weight="bold"
          style={{ fontSize: s(iconSize), color: 'var(--icons-medium-emphasis)' }}
        />
      }
      label={l10n.close}
      onPressed={onCancel}
    />
  );
}
