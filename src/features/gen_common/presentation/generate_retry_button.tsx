import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularButton } from '@/shared/presentation/buttons/app_circular_button';
import { s } from '@/shared/themes/scale';

interface Props {
  readonly diameter: number;
  readonly onPressed: () => void;
}

export function GenerateRetryButton({ diameter, onPressed }: Props) {
  return (
    <AppCircularButton
      diameter={diameter}
      backgroundColor="transparent"
      borderColor="var(--primary)"
      icon={<ArrowClockwiseIcon weight="bold" color="var(--primary)" style={{ fontSize: s(18) }} />}
      label={useL10n().reload}
      onPressed={onPressed}
    />
  );
}
