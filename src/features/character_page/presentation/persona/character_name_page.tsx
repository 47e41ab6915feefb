/*
 * Changes just the name of a character. The form starts from the character's details, keeps the
 * typed name in `useSavedValues`, and sends it through the notifier of the same character's
 * details, after which the page closes. The edit page changes the name too, but together with the
 * rest of the persona.
 */
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import page from '@/features/character/presentation/character_page.module.css';
import { WithDetail } from '@/features/character/presentation/with_detail';
import {
  characterDetailsProvider,
  characterToEdit,
} from '@/features/character/state/character_details';
import { useBuildContext } from '@/router';
import type { CharacterNameRouteArgs } from '@/router/routes';
import { useSavedValues } from '@/shared/hooks/use_saved_values';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef } from '@/state/react';
import { ChangeBar } from '../change_bar';

export function CharacterNamePage({ characterId }: CharacterNameRouteArgs) {
  return <WithDetail characterId={characterId}>{(detail) => <Form detail={detail} />}</WithDetail>;
}

function Form({ detail }: { readonly detail: CharacterDetail }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // The name from `characterToEdit` is passed separately from the one in `detail`, as the two may
  // differ.
  const first = characterToEdit(ref, detail).avatarName;
  const [{ name }, change] = useSavedValues({ name: detail.avatarName }, { name: first });

  const rename = async () => {
    // Stops before any request and leaves the page open. Just the empty string is caught; a name
    // of spaces passes.
    if (name === '') return showToast(context, ref, l10n.unfilledItemsExist, { type: 'warning' });
    // If this fails, the toast and the closing are skipped, so the typed name isn't lost.
    await ref.notifier(characterDetailsProvider(detail.characterId)).rename(name);
    showToast(context, ref, l10n.characterSettingsUpdated);
    context.close();
  };
  return (
    <AppPage head={<ChangeBar name={l10n.name} onChange={rename} holds />} className={page.page}>
      <h2 className={page.heading}>{l10n.name}</h2>
      <AppTextFormField
        label={l10n.name}
        hintText={l10n.character}
        value={name}
        onChanged={(text) => change({ name: text })}
      />
    </AppPage>
  );
}
