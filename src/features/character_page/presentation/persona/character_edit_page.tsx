/*
 * Edits a character's name, personality, sample dialogues and language in one form. The stored
 * persona is first turned into field values, where each sample sentence becomes an editable
 * dialogue. On the way back the dialogues are written as sentences again, and the result is used
 * both for comparing with the saved persona and for saving. The fields hold no values of their
 * own: each passes its edit to `change`, and the new values come back with the next render.
 */
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { type Dialogue, readDialogue, writeDialogues } from '@/features/character/domain/dialogue';
import { Language, languageNames } from '@/features/character/domain/language';
import { type Persona, personaOf } from '@/features/character/domain/persona';
import page from '@/features/character/presentation/character_page.module.css';
import { WithDetail } from '@/features/character/presentation/with_detail';
import { characterToEdit } from '@/features/character/state/character_details';
import { useBuildContext, useForm } from '@/router';
import type { CharacterEditRouteArgs } from '@/router/routes';
import { useSavedValues } from '@/shared/hooks/use_saved_values';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppDropdown } from '@/shared/presentation/fields/app_dropdown';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { useProviderRef } from '@/state/react';
import { DialogueFields } from './dialogue_fields';
import { PersonaField, PersonaForm } from './persona_form';
import { showWhatToEnterGuide } from './persona_guides';
import { savePersona } from './save_persona';

/** The form for what the AI knows about a character. */
export function CharacterEditPage({ characterId }: CharacterEditRouteArgs) {
  return <WithDetail characterId={characterId}>{(detail) => <Form detail={detail} />}</WithDetail>;
}

function Form({ detail }: { readonly detail: CharacterDetail }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const saved = personaOf(characterToEdit(ref, detail));
  // Both arguments go through `fieldsOf`, so they have the same shape and the same blank dialogue
  // where there is none.
  const [values, change] = useSavedValues(fieldsOf(personaOf(detail)), fieldsOf(saved));
  // The dialogues are split off because the persona stores them as `sampleSentence`; the other
  // fields keep their names and pass through unchanged.
  const { dialogues, ...facts } = values;
  const { avatarName, personality, language } = facts;
  const changes = { ...facts, sampleSentence: writeDialogues(dialogues) };
  // The edits are laid over the saved persona, so a field that this form doesn't offer is equal on
  // both sides and just the edited ones can differ.
  useForm({ ...saved, ...changes }, saved);

  // The text to check joins the free texts and ends with a comma. The name Mio, the lines Hi and
  // Bye and the personality calm give "Mio, Hi, Bye, calm,". The language is left out because it
  // is chosen from a list.
  const save = () =>
    savePersona(context, ref, {
      characterId: detail.characterId,
      changes,
      checkText: `${[avatarName, ...dialogues.map(({ line }) => line), personality].join(', ')},`,
    });
  // Dialogue edits arrive as functions and are applied to the current values, so two edits in a
  // row build on each other instead of the second undoing the first. The dropdown works with
  // language names while the persona keeps the code, hence the conversion in both directions.
  return (
    <PersonaForm title={l10n.editCharacter} onSave={save}>
      <PersonaField label={l10n.name} isRequired>
        <AppTextFormField
          label={l10n.name}
          hintText={l10n.character}
          value={avatarName}
          onChanged={(text) => change({ avatarName: text })}
          maxLength={15}
          counterText=""
        />
      </PersonaField>
      <h2 className={page.heading}>{l10n.settings}</h2>
      <PersonaField
        label={l10n.characterSettingsWorldView}
        isRequired
        onGuide={() => showWhatToEnterGuide(context)}
      >
        <AppTextFormField
          label={l10n.characterSettingsWorldView}
          hintText={l10n.enterContentToReflectInAI}
          value={personality}
          onChanged={(text) => change({ personality: text })}
          minLines={4}
          maxLines={10}
          maxLength={4000}
          validator={(text) => (text === '' ? l10n.thisItemIsRequired : undefined)}
        />
      </PersonaField>
      <DialogueFields
        dialogues={dialogues}
        onChanged={(edit) => change((current) => ({ dialogues: edit(current.dialogues) }))}
      />
      <PersonaField label={l10n.language} isRequired>
        <AppDropdown
          label={l10n.language}
          value={Language.codeToName(language)}
          options={languageNames}
          textOf={Language.nameToDisplayedName}
          onChanged={(name) => change({ language: Language.nameToCode(name) })}
        />
      </PersonaField>
    </PersonaForm>
  );
}

/**
 * Turns a persona into the form's values. Without any sample sentence, it supplies one dialogue
 * with an empty line, so that there is a field to type into.
 */
function fieldsOf({ avatarName, personality, language, sampleSentence }: Persona) {
  const dialogues: readonly Dialogue[] = sampleSentence.map(readDialogue);
  return {
    avatarName,
    personality,
    language,
    dialogues: dialogues.length === 0 ? [{ line: '' }] : dialogues,
  };
}
