/*
 * Draws the form for an appeal and keeps both texts in local state, so they are gone once the page
 * is unmounted. Nothing is checked here: the button passes the texts as typed to sendObjection,
 * which refuses them with a toast or stores them and closes the page through the context it was
 * given.
 */
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { sendObjection } from './send_objection';
import styles from './send_objection_page.module.css';

/**
 * Serves as both the minimum and the maximum, so the field is five lines high from the start and
 * does not grow.
 */
const objectionLines = 5;

/** The form for an appeal against a freeze. */
export function SendObjectionPage() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const [email, setEmail] = useState('');
  const [objection, setObjection] = useState('');
  // preventDefault keeps Enter in the address field from submitting the form and reloading the
  // page; noValidate leaves the messages to sendObjection.
  return (
    <AppPage head={<AppBar title={l10n.objection} className={styles.bar} />} hasCards>
      <form className={styles.card} onSubmit={(event) => event.preventDefault()} noValidate>
        <p className={styles.label}>{l10n.mailAddress}</p>
        <AppTextFormField
          value={email}
          onChanged={setEmail}
          hintText={l10n.exEmail}
          label={l10n.mailAddress}
          keyboardType="email"
          autoComplete="email"
          textInputAction="next"
        />
        <p className={styles.label}>{l10n.reasonObjection}</p>
        <AppTextFormField
          value={objection}
          onChanged={setObjection}
          hintText={l10n.pleaseEnter}
          label={l10n.reasonObjection}
          minLines={objectionLines}
          maxLines={objectionLines}
        />
        <div className={styles.send}>
          <AppElevatedButton
            text={l10n.send}
            width="100%"
            fontSize={s(16)}
            onPressed={() => sendObjection(context, ref, email, objection)}
          />
        </div>
      </form>
    </AppPage>
  );
}
