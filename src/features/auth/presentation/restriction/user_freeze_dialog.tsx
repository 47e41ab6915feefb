/*
 * Tells a frozen account why and for how long it is blocked, and offers two ways on: an appeal or
 * a log-out. The restriction alone decides between the wording for a ban and that for a
 * suspension. The dialog holds no state and does not close itself in either handler.
 */
import { useBuildContext } from '@/router';
import { SendObjectionRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { s } from '@/shared/themes/scale';
import { formatDate } from '@/shared/utils/dates';
import { useProviderRef } from '@/state/react';
import { isOverTenYearsRestrict, type RestrictData } from '../../domain/restriction';
import { logOut } from '../leaving/leave_account';
import styles from './restriction_dialogs.module.css';
import { RestrictionReason } from './restriction_reason';

/** Blocks the client while the account is frozen. */
export function UserFreezeDialog({ restrictData }: { readonly restrictData: RestrictData }) {
  const l10n = useL10n();
  // The dialog's own context serves both buttons: its router pushes the appeal page, and logOut
  // receives it.
  const dialog = useBuildContext();
  const ref = useProviderRef();
  const { restrictUntil, cause } = restrictData;
  // The translation is filled with pattern letters instead of numbers, so the result is itself a
  // pattern for formatDate. Each language thus sets its own order and separators.
  const untilPattern = l10n.yearInDateFuture('yyyy', 'M', 'd', 'HH', 'mm');
  // A ban changes the title and drops the line with the term. For a suspension without an end date
  // that line stays, with nothing after its label.
  const isBanned = isOverTenYearsRestrict(restrictData);
  return (
    <AppDialog
      title={
        <span className={styles.title}>
          {isBanned ? l10n.accountBanned : l10n.accountSuspension}
        </span>
      }
      insetPadding={`0 ${s(24)}`}
      radius={s(16)}
      className={styles.freeze}
    >
      <div className={styles.facts}>
        <p className={styles.consequence}>{l10n.canNotUseAccount}</p>
        {!isBanned && (
          <p>
            {l10n.term}: {restrictUntil && formatDate(restrictUntil, untilPattern)}
          </p>
        )}
        <RestrictionReason label={l10n.reason} cause={cause} />
        <p>{l10n.appealObjectionDecision}</p>
      </div>
      <div className={styles.actions}>
        <AppElevatedButton
          text={l10n.doAppealObjectionDecision}
          width="100%"
          height={s(40)}
          onPressed={() => void dialog.router.push(SendObjectionRoute)}
        />
        <AppOutlinedButton
          text={l10n.logout}
          width="100%"
          fontSize={s(12)}
          foregroundColor="var(--text-medium-emphasis)"
          backgroundColor="transparent"
          borderColor="var(--border-neutral)"
          onPressed={() => logOut(dialog, ref)}
        />
      </div>
    </AppDialog>
  );
}
