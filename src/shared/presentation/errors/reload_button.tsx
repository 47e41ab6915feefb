/*
 * Draws a small outlined button with a leading arrow and the localized reload text. It holds no
 * state and doesn't know what a reload is: a press goes through the async wrapper to the caller's
 * `onPressed`.
 */
import { ArrowCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ArrowCounterClockwise';
import { useL10n } from '@/shared/l10n/use_l10n';
import { s } from '@/shared/themes/scale';
import { AppOutlinedButton } from '../buttons/app_outlined_button';
import type { Action } from '../buttons/use_busy_action';

export function ReloadButton({ onPressed }: { readonly onPressed: Action }) {
  const l10n = useL10n();
  return (
    <AppOutlinedButton
      borderColor="var(--border-neutral)"
      // Asynchronous for the haptic feedback, which every reload gives.
      onPressed={async () => onPressed()}
      width={s(120)}
      height={s(32)}
      foregroundColor="var(--primary)"
      icon={<ArrowCounterClockwiseIcon weight="bold" style={{ fontSize: s(16) }} />}
      isIconLeading
      text={l10n.reload}
    />
  );
}
