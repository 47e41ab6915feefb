/*
 * Lets the user choose who appears in the picture: one of their own characters or a random one.
 * The selection comes in as a prop and goes out through onSelected, so the caller owns it. An own
 * character is reported with its type and id, a random one with its type alone. The random kinds
 * on offer depend on the theme's category.
 */
import type { Character } from '@/features/character/domain/character';
import { OwnCharacterTile } from '@/features/character_select/presentation/character_tile';
import { NewCharacterCreateOption } from '@/features/character_select/presentation/new_character_create_option';
import {
  characterTypes,
  type SelectedCharacterInfo,
} from '@/features/gen_common/domain/selected_character_info';
import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { SettingsCard } from '@/features/gen_common/presentation/generation_screen/settings_card';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { randomCharacters } from '../../domain/theme_character';
import type { TutorialStep } from '../tutorial/use_tutorial_steps';
import styles from './theme_pages.module.css';

interface Props {
  readonly characters: readonly Character[];
  readonly category: string;
  readonly selected: SelectedCharacterInfo;
  readonly onSelected: (character: SelectedCharacterInfo) => void;
  /**
   * Its optionIndex counts the user's own characters only, so the tutorial cannot point at a
   * random tile or at the tile for creating a character.
   */
  readonly step: TutorialStep | undefined;
}

const { girl, boy } = assets.avatar.appearance.random;
/**
 * The keys are the kinds that randomCharacters returns, and they also index characterTypes. A new
 * kind needs an entry here and there. The labels are keys of the translations, which as const
 * keeps as literal types so that they can index l10n.
 */
const randomTiles = {
  randomGirl: { image: girl, label: 'female' },
  randomBoy: { image: boy, label: 'male' },
} as const;

export function ThemeGeneratePageCharacter({
  characters,
  category,
  selected,
  onSelected,
  step,
}: Props) {
  const l10n = useL10n();
  // The tile for creating a character stands in only while the user has none. Own tiles are
  // compared by id and random ones by type, so choosing a random one, which has no id, deselects
  // the own character.
  return (
    <SettingsCard>
      <div className={styles.page}>
        <h2 className={styles.heading}>{l10n.whichCharacter}</h2>
        <h3 className={styles.label}>{l10n.yourCharacter}</h3>
        <div className={styles.tiles}>
          {characters.length === 0 && <NewCharacterCreateOption />}
          {characters.map((character, index) => (
            <div
              key={character.characterId}
              ref={index === step?.optionIndex ? step.target : undefined}
            >
              <OwnCharacterTile
                character={character}
                isSelected={character.characterId === selected.characterId}
                onTap={() =>
                  onSelected({
                    characterType: characterTypes.own,
                    characterId: character.characterId,
                  })
                }
              />
            </div>
          ))}
        </div>
        <h3 className={styles.label}>{l10n.randomCharacter}</h3>
        <div className={styles.tiles}>
          {randomCharacters(category).map((kind) => (
            <div key={kind} className={styles.square}>
              <GenerateAttributeImageItem
                image={randomTiles[kind].image}
                label={`${l10n.randomCharacter}: ${l10n[randomTiles[kind].label]}`}
                shape="square"
                size="100%"
                selected={selected.characterType === characterTypes[kind]}
                onTap={() => onSelected({ characterType: characterTypes[kind] })}
              />
            </div>
          ))}
        </div>
      </div>
    </SettingsCard>
  );
}
