/*
 * Draws the two buttons for an external account and runs both through one start function that
 * differs only in the kind. A press asks the optional guard first, then begins an attempt whose
 * controller goes to Authentication.signIn.
 */
import { assets } from '@/gen/assets';
import type { AccountKind } from '@/platform/account_sign_in';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { latestSignIn } from '../../state/latest_sign_in';
import { Authentication } from './authentication';
import styles from './external_id_buttons.module.css';

interface Props {
  /** Called before the account window opens; false keeps it closed. */
  readonly mayStart?: () => Promise<boolean>;
}

/** The buttons to sign in with an Apple ID or a Google account. */
export function ExternalIdButtons({ mayStart }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const start = async (kind: AccountKind) => {
    // Asked before latestSignIn, so a refusal begins no attempt. Without a guard, as on the log-in
    // screen, the sign-in starts at once.
    if (mayStart !== undefined && !(await mayStart())) return;
    // The password log-in goes through latestSignIn too, so both kinds of sign-in are started the
    // same way.
    await latestSignIn(ref, (attempt) => Authentication.signIn(context, ref, kind, attempt));
  };
  const look = {
    width: '100%',
    height: s(48),
    foregroundColor: 'var(--text-high-emphasis)',
    borderColor: 'var(--icons-disabled)',
    isIconLeading: true,
  };
  // Each handler returns the promise of start, so the button receives the whole course of the
  // sign-in.
  return (
    <div className={styles.buttons}>
      <AppOutlinedButton
        {...look}
        text={l10n.continueWithApple}
        icon={<span className={styles.apple} />}
        onPressed={() => start('apple')}
      />
      <AppOutlinedButton
        {...look}
        text={l10n.continueWithGoogle}
        icon={<img className={styles.google} src={assets.icons.google} alt="" />}
        onPressed={() => start('google')}
      />
    </div>
  );
}
