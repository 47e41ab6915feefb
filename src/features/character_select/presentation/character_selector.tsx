/*
 * Lets the user choose which characters appear in a picture, whether to use any, and whether to
 * draw two. The selection belongs to the screen: it comes in as props, and taps go back through
 * the callbacks. The user's own characters come from charactersProvider and are laid out in rows,
 * while selected characters of other users are shown above them. Turning on two characters can
 * also change the selected model.
 */
import type { Character } from '@/features/character/domain/character';
import { charactersProvider, loadedCharacters } from '@/features/character/state/characters';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import { SectionTitle } from '@/features/gen_common/presentation/section_title';
import { selectedModelIdProvider } from '@/features/gen_common/state/selected_model_id';
import { hapticSelection } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useBusyAction } from '@/shared/presentation/buttons/use_busy_action';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppCheckboxText } from '@/shared/presentation/fields/app_checkbox_text';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef, useWatch } from '@/state/react';
import { hasCharacter, othersCharacters } from '../domain/others_characters';
import styles from './character_selector.module.css';
import { CharacterTile, OwnCharacterTile } from './character_tile';
import { NewCharacterCreateOption } from './new_character_create_option';

/** How many characters somebody can have. */
const avatarHoldingLimit = 10;
/**
 * Both the slices in rowsOf and the test for a free place in a row depend on this number.
 */
const tilesInRow = 3;

interface Props {
  /** The models that the screen offers. */
  readonly models: readonly AiModel[];
  /** Absent for a picture without a character. */
  readonly selectedCharacters: readonly (Character | undefined)[] | undefined;
  readonly isTwoShot?: boolean;
  readonly showsTwoShot?: boolean;
  readonly showsUseCharacter: boolean;
  readonly onCharacterTapped: (character: Character) => void;
  readonly onTwoShotChanged?: (isTwoShot: boolean) => void;
  /**
   * Gets the user's first own character too, so that the screen can select one when use is turned
   * on. It is undefined if the list couldn't be loaded.
   */
  readonly onUseCharacterChanged: (usesCharacter: boolean, firstOwn: Character | undefined) => void;
}

/** Selects the characters of the picture. The screen holds the selection. */
export function CharacterSelector({
  models,
  selectedCharacters,
  isTwoShot = false,
  showsTwoShot = false,
  showsUseCharacter,
  onCharacterTapped,
  onTwoShotChanged,
  onUseCharacterChanged,
}: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const list = useWatch(charactersProvider);
  const own = list.characters;
  const hasFailed = list.phase === 'failed';
  // Compared with the own characters loaded so far, so a selected character counts as another
  // user's as long as it isn't in that list.
  const others = othersCharacters(selectedCharacters, own);
  // undefined and an empty list differ: undefined means a picture without a character, an empty
  // list means that characters are used but none is selected yet.
  const usesCharacter = selectedCharacters !== undefined;
  // Only own characters count here, so one own and one of another user aren't enough.
  const canBeTwoShot = own.length >= 2 && usesCharacter;

  const changeUse = useBusyAction(async () => {
    // A tap during loading waits for the characters, since an empty list would otherwise be taken
    // for having none.
    const [first] = (list.phase === 'loading' ? await loadedCharacters(ref) : list).characters;
    // After a failed load it isn't known whether the user has characters, so the warning is left
    // out and the change goes through without a first one.
    if (first === undefined && !hasFailed) {
      showToast(context, ref, l10n.characterNotRegistered, { type: 'warning' });
      return;
    }
    hapticSelection();
    onUseCharacterChanged(!usesCharacter, first);
  });
  const changeTwoShot = (isChecked: boolean) => {
    hapticSelection();
    // The first offered model that can draw several characters, in the order of the models prop.
    const drawsTwo = models.find((model) => model.supportsMultiCharacter);
    // Only turning the option on touches the model. Turning it off keeps the model, and if no
    // offered model can draw two, the choice is still reported below.
    if (isChecked && drawsTwo !== undefined) {
      void ref.notifier(selectedModelIdProvider).setSelectedModelId(drawsTwo.id);
    }
    onTwoShotChanged?.(isChecked);
  };

  // The disabled fieldset blocks the form controls inside it, while the colour only makes the text
  // look disabled. After a failed load the reload widget takes the place of the rows. The place
  // for a new character appears in a row with fewer than 3 characters, if there are fewer than 10
  // in all. The band over unused characters is hidden from screen readers, as the checkbox already
  // tells the same.
  return (
    <section className={styles.section}>
      {others.length > 0 && <OthersCharacters characters={others} />}
      <SectionTitle title={l10n.character} />
      {(showsUseCharacter || showsTwoShot) && (
        <div className={styles.options}>
          {showsUseCharacter && (
            <AppCheckboxText
              text={l10n.useOCAndCreate}
              value={usesCharacter}
              onChanged={changeUse.run}
              activeColor="var(--primary)"
              color={own.length > 0 || hasFailed ? undefined : 'var(--text-disabled)'}
            />
          )}
          {showsTwoShot && (
            <fieldset className={styles.option} disabled={!canBeTwoShot}>
              <AppCheckboxText
                text={l10n.twoShotGenerate}
                value={isTwoShot}
                onChanged={changeTwoShot}
                activeColor="var(--primary)"
                color={canBeTwoShot ? undefined : 'var(--text-disabled)'}
              />
            </fieldset>
          )}
        </div>
      )}
      {isTwoShot && others.length === 0 && (
        <p className={styles.hint}>{l10n.selectTwoCharacters}</p>
      )}
      {hasFailed && (
        <AppErrorReloadWidget onReload={() => ref.notifier(charactersProvider).load()} />
      )}
      {!hasFailed &&
        rowsOf(own).map((row, index) => (
          // Rows are keyed by position, whatever characters they contain.
          // biome-ignore lint/suspicious/noArrayIndexKey: the position is the row's identity
          <div key={index} className={styles.row}>
            {row.map((character) => (
              <OwnCharacterTile
                key={character.characterId}
                character={character}
                isSelected={hasCharacter(selectedCharacters ?? [], character)}
                isDimmed={!usesCharacter}
                onTap={() => onCharacterTapped(character)}
              />
            ))}
            {row.length < tilesInRow && own.length < avatarHoldingLimit && (
              <NewCharacterCreateOption />
            )}
            {!usesCharacter && own.length > 0 && (
              <div className={styles.band} aria-hidden="true">
                <span className={styles.words}>{l10n.notUseOCAndCreate}</span>
              </div>
            )}
          </div>
        ))}
    </section>
  );
}

/**
 * These tiles get no onTap, so they only show the selection and can't change it.
 */
function OthersCharacters({ characters }: { readonly characters: readonly Character[] }) {
  const l10n = useL10n();
  // Used for characters whose icon is still an empty string, which is why the fallback below uses
  // || and not ??.
  const { defaultIconS3 } = useProviderRef().read(abTestConfigProvider);
  return (
    <>
      <SectionTitle title={l10n.selectedOtherCharacter} />
      <div className={styles.row}>
        {characters.map((character) => (
          <CharacterTile
            key={character.characterId}
            name={character.avatarName}
            image={character.avatarS3 || defaultIconS3}
            isSelected
          />
        ))}
      </div>
    </>
  );
}

/** If the last row is full, adds one for a new character, unless there is no room for one. */
function rowsOf(characters: readonly Character[]): readonly (readonly Character[])[] {
  // Counts one more place for the new character below the limit. 3 characters need 4 places and so
  // 2 rows, the second empty. 10 need 10 places and 4 rows, the last with one character. With none
  // there is still one row.
  const places = characters.length + (characters.length < avatarHoldingLimit ? 1 : 0);
  // slice stops at the end of the list, so the last row can be short or empty. For 4 characters
  // the rows hold 3 and 1.
  return Array.from({ length: Math.ceil(places / tilesInRow) }, (_, row) =>
    characters.slice(row * tilesInRow, (row + 1) * tilesInRow),
  );
}
