/*
 * Edits who may see a character and the profile shown with it. WithDetail supplies the character,
 * and Form keeps the two edited fields as changes apart from the saved character. Tapping a scope
 * or typing in the profile updates those changes, and the button in PersonaForm hands them to
 * savePersona, which checks the profile text before it saves.
 */
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { publicationScopes } from '@/features/character/domain/persona';
import page from '@/features/character/presentation/character_page.module.css';
import { WithDetail } from '@/features/character/presentation/with_detail';
import { characterToEdit } from '@/features/character/state/character_details';
import { useBuildContext, useForm } from '@/router';
import { useSavedValues } from '@/shared/hooks/use_saved_values';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCheckListTile } from '@/shared/presentation/fields/app_check_list_tile';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { useProviderRef } from '@/state/react';
import { PersonaField, PersonaForm } from './persona_form';
import { savePersona } from './save_persona';

export function CharacterPublishSettingsEditPage({
  characterId,
}: {
  readonly characterId: number;
}) {
  // Form is a component of its own because its hooks need the detail, which is only at hand inside
  // this callback.
  return <WithDetail characterId={characterId}>{(detail) => <Form detail={detail} />}</WithDetail>;
}

function Form({ detail }: { readonly detail: CharacterDetail }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const saved = characterToEdit(ref, detail);
  // Both arguments are cut down to the same two fields, so changes never carries other parts of
  // the character.
  const [changes, change] = useSavedValues(fieldsOf(detail), fieldsOf(saved));
  const { isPublic, characterProfile } = changes;
  // The order of the spread matters: the edited fields must come last to replace the saved ones.
  useForm({ ...saved, ...changes }, saved);

  // Only the profile is free text here, so it alone is given as checkText. The scope is one of a
  // fixed list.
  const save = () =>
    savePersona(context, ref, {
      characterId: detail.characterId,
      changes,
      checkText: characterProfile,
    });
  // A character without a scope can't be saved: onSave stays undefined until a scope is tapped,
  // which disables the button.
  return (
    <PersonaForm
      title={l10n.editPublishSettings}
      onSave={isPublic === undefined ? undefined : save}
    >
      <h2 className={page.heading}>{l10n.publishSettings}</h2>
      <PersonaField label={l10n.publicationScope} isRequired>
        {publicationScopes.map(({ code, text }) => (
          <AppCheckListTile
            key={code}
            title={l10n[text]}
            isSelected={code === isPublic}
            verticalMargin={0}
            onTap={() => change({ isPublic: code })}
          />
        ))}
      </PersonaField>
      <PersonaField label={l10n.publicProfile + l10n.notReflectedInAI}>
        <AppTextFormField
          label={l10n.publicProfile}
          hintText={l10n.inputText}
          value={characterProfile}
          onChanged={(text) => change({ characterProfile: text })}
          minLines={4}
          maxLines={10}
          maxLength={200}
        />
      </PersonaField>
    </PersonaForm>
  );
}

/**
 * A field added to this form must be added here too, or it would be missing from changes and from
 * what is saved.
 */
function fieldsOf({ isPublic, characterProfile }: CharacterDetail) {
  return { isPublic, characterProfile };
}
