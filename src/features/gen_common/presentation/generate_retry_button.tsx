/*
 * Draws a round, outlined reload button with a transparent background, leaving the retry itself to
 * the caller.
 */
import { ArrowClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowClockwise';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularButton } from '@/shared/presentation/buttons/app_circular_button';
import { type Length, s } from '@/shared/themes/scale';

interface Props {
  readonly diameter: Length;
  /** The label for screen readers; "Reload" by default. */
  readonly label?: string;
  readonly onPressed: () => void;
}

/**
 * The icon has a fixed size, so the diameter changes only the circle around it.
 */
export function GenerateRetryButton({ diameter, label, onPressed }: Props) {
  const l10n = useL10n();
  return (
    <AppCircularButton
      diameter={diameter}
      backgroundColor="transparent"
      borderColor="var(--primary)"
      icon={<ArrowClockwiseIcon weight="bold" color="var(--primary)" style={{ fontSize: s(18) }} />}
      label={label ?? l10n.reload}
      onPressed={onPressed}
    />
  );
}
