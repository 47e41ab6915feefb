import { type ReactNode, useRef, useState } from 'react';
import { useBuildContext } from '@/router';
import { useSavedValues } from '@/shared/hooks/use_saved_values';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppPartialTextField } from '@/shared/presentation/partial_text/app_partial_text_field';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import {
  type EditableProfile,
  isLinkValid,
  tidied,
  type UsernameRefusal,
} from '../../domain/editable_profile';
import { myProfileNotifierProvider } from '../../state/my_profile';
import styles from './edit_profile_page.module.css';
import { saveProfile } from './save_profile';

export function EditProfilePage(first: EditableProfile) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const picture = useWatch(myProfileNotifierProvider, (me) => me.iconS3[0] ?? '');
  const form = useRef<HTMLFormElement>(null);
  const saved = useWatch(myProfileNotifierProvider, fieldsOf);
  const [draft, change] = useSavedValues(saved, fieldsOf(first));
  const [refusals, setRefusals] = useState<ReadonlyMap<string, UsernameRefusal>>(new Map());

  const field = (key: keyof EditableProfile) => ({
    value: draft[key],
    label: l10n[key],
    hintText: l10n[key],
    onChanged: (text: string) => change({ [key]: text }),
  });
  const checkUsername = (text: string) => {
    if (text.trim() === '') return l10n.thisItemIsRequired;
    const refusal = refusals.get(text.trim());
    return refusal && { invalid: l10n.usernameInvalid, taken: l10n.usernameNotAvailable }[refusal];
  };
  const save = async () => {
    if (!form.current?.checkValidity()) return;
    const profile = tidied(draft);
    const refusal = await saveProfile(context, ref, profile);
    if (refusal) setRefusals((others) => new Map(others).set(profile.username, refusal));
  };

  return (
    <AppPage head={<AppBar title={l10n.editProfile} />}>
      <form
        ref={form}
        className={styles.form}
        noValidate
        onSubmit={(event) => event.preventDefault()}
      >
        <div className={styles.picture}>
          <AppRoundImage url={picture} size={s(80)} />
        </div>
        <Field label={l10n.name}>
          <AppTextFormField
            {...field('name')}
            maxLength={50}
            counterText=""
            autoComplete="nickname"
          />
        </Field>
        <Field label={l10n.username}>
          <AppTextFormField
            {...field('username')}
            maxLength={30}
            counterText=""
            keyboardType="username"
            validator={checkUsername}
            autovalidateMode="always"
          />
        </Field>
        <Field label={l10n.bio}>
          <AppPartialTextField
            {...field('bio')}
            hintText={l10n.bioHint}
            minLines={4}
            maxLength={200}
            highlightMentions
          />
        </Field>
        <Field label={l10n.link}>
          <AppTextFormField
            {...field('link')}
            hintText="https://"
            keyboardType="url"
            validator={(text) => (isLinkValid(text) ? undefined : l10n.invalidURL)}
          />
        </Field>
        <AppElevatedButton text={l10n.save} width="100%" onPressed={save} />
      </form>
    </AppPage>
  );
}

function fieldsOf({ username, name, bio, link }: EditableProfile): EditableProfile {
  return { username, name, bio, link };
}

/** The input inside has its own label for screen readers. */
function Field({ label, children }: { readonly label: string; readonly children: ReactNode }) {
  return (
    <div>
      <p className={styles.label} aria-hidden="true">
        {label}
      </p>
      {children}
    </div>
  );
}
