/*
 * Draws an outlined button whose press first invalidates the history provider and then leaves the
 * screen. Leaving is either the caller's own onPressed or, without one, closing the current
 * context once mayLeaveEdits agrees.
 */
import { ClockIcon } from '@phosphor-icons/react/dist/csr/Clock';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { mayLeaveEdits } from '@/shared/presentation/dialogs/edit_reset_alert_dialog';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { generateHistoriesProvider } from '../../history/state/generate_histories';

interface Props {
  /** Closes the screen by default. */
  readonly onPressed?: (() => void) | undefined;
}

/** Leaves the waiting view. The picture is still made, and appears in the history. */
export function ViewLaterButton({ onPressed }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const press = async () => {
    hapticImpact('light');
    // Comes before the leaving step, so the history is invalidated even if the person then decides
    // to stay.
    ref.invalidate(generateHistoriesProvider);
    // A given handler replaces the whole default, including the mayLeaveEdits question, so a
    // caller that needs it must ask itself.
    if (onPressed) onPressed();
    else if (await mayLeaveEdits(context)) context.close();
  };
  return (
    <AppOutlinedButton
      text={l10n.viewLater}
      icon={<ClockIcon size={16} weight="bold" />}
      isIconLeading={true}
      height={s(36)}
      padding={`0 ${s(12)}`}
      fontSize={s(12)}
      onPressed={() => void press()}
    />
  );
}
