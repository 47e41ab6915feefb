/*
 * Shows the warning for a restriction with its reason, and a checkbox that guards the single
 * button. The tick is local state of this dialog, and closing goes through the dialog's own build
 * context.
 */
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOneChoiceDialog } from '@/shared/presentation/dialogs/app_one_choice_dialog';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { s } from '@/shared/themes/scale';
import type { RestrictData } from '../../domain/restriction';
import styles from './restriction_dialogs.module.css';
import { RestrictionReason } from './restriction_reason';

/** A warning that has to be acknowledged. */
export function UserAlertDialog({ restrictData }: { readonly restrictData: RestrictData }) {
  const l10n = useL10n();
  const dialog = useBuildContext();
  // Starts unticked each time the dialog is mounted, so an earlier acknowledgement does not carry
  // over.
  const [isUnderstood, setUnderstood] = useState(false);
  // The button is not disabled while the box is unticked: a press then evaluates to false and
  // leaves the dialog open.
  return (
    <AppOneChoiceDialog
      title={l10n.mayBeSuspended}
      content={
        <div className={styles.warning}>
          <p>{l10n.violationExplanation}</p>
          <RestrictionReason label={l10n.violationDetail} cause={restrictData.cause} />
          <div className={styles.consent}>
            <AppCheckboxText
              text={l10n.understandInformation}
              value={isUnderstood}
              onChanged={setUnderstood}
              activeColor="var(--primary)"
              color="var(--text-medium-emphasis)"
              fontSize={s(12)}
            />
          </div>
        </div>
      }
      buttonText={l10n.continueToUse}
      onPressed={() => isUnderstood && dialog.close()}
    />
  );
}
