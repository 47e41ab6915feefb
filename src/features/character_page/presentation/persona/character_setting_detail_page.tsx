/*
 * Shows a character's personality, example dialogues and language as read-only facts. The values
 * come from WithDetail and are turned into display text here, while PersonaView adds the frame and
 * the way to the edit form.
 */
import { convertToBulletedListInCharacterDetail } from '@/features/character/domain/dialogue';
import { Language } from '@/features/character/domain/language';
import { CharacteristicColumn } from '@/features/character/presentation/characteristic_column';
import { WithDetail } from '@/features/character/presentation/with_detail';
import { CharacterEditRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { PersonaView } from './persona_view';

/** Shows what the AI knows about a character. */
export function CharacterSettingDetailPage({ characterId }: { readonly characterId: number }) {
  const l10n = useL10n();
  // Missing example dialogues count as an empty list, so the conversion to bullets gets an array
  // either way. The language is stored as a code and takes two steps to display: from code to
  // name, then from name to the displayed name.
  return (
    <WithDetail characterId={characterId}>
      {({ personality, sampleSentence = [], language }) => (
        <PersonaView heading={l10n.settings} editRoute={CharacterEditRoute({ characterId })}>
          <CharacteristicColumn
            label={l10n.characterSettingsWorldView}
            value={personality}
            spacing={8}
          />
          <CharacteristicColumn
            label={l10n.exampleDialogue}
            value={convertToBulletedListInCharacterDetail(sampleSentence)}
            spacing={8}
          />
          <CharacteristicColumn
            label={l10n.language}
            value={Language.nameToDisplayedName(Language.codeToName(language))}
            spacing={8}
          />
        </PersonaView>
      )}
    </WithDetail>
  );
}
