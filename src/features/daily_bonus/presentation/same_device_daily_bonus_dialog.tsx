/*
 * Shows a notice with one button and a checkbox that turns the notice off for later. The choice is
 * kept under one preference key, which the checkbox writes and isSameDeviceNoticeOff reads.
 */
import { useState } from 'react';
import type { BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { s } from '@/shared/themes/scale';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import styles from './same_device_daily_bonus_dialog.module.css';

const doNotShowKey = 'doNotShowSameDeviceDailyBonus';

/**
 * A preference that was never stored counts as false, so the notice is on until the box is ticked.
 */
export function isSameDeviceNoticeOff(ref: Ref): boolean {
  return ref.read(preferenceProvider).getBool(doNotShowKey) ?? false;
}

/**
 * Opens the dialog without looking at the stored choice; a caller that wants to respect it asks
 * isSameDeviceNoticeOff first.
 */
export function showSameDeviceDailyBonusDialog(context: BuildContext): void {
  showAppDialog(context, () => <SameDeviceDailyBonusDialog />);
}

/** Says that another account took the day's bonus on this device. */
function SameDeviceDailyBonusDialog() {
  const ref = useProviderRef();
  const l10n = useL10n();
  // Starts unticked whatever is stored, and holds only what the checkbox shows while this dialog
  // is open.
  const [isOff, setOff] = useState(false);
  const change = (value: boolean) => {
    setOff(value);
    // Stored at each change rather than on closing, so ticking and then unticking writes false
    // again. The write isn't awaited, and the checkbox doesn't wait for it.
    void ref.read(preferenceProvider).set(doNotShowKey, value);
  };
  return (
    <AppOneChoiceDialog
      title={l10n.sameDeviceBonusDialogTitle}
      content={
        <div className={styles.content}>
          <p>{l10n.sameDeviceBonusDialogContent}</p>
          <AppCheckboxText
            text={l10n.doNotShowAgain}
            value={isOff}
            onChanged={change}
            activeColor="var(--primary)"
            fontSize={s(12)}
            scale={0.8}
          />
        </div>
      }
      buttonText="OK"
    />
  );
}
