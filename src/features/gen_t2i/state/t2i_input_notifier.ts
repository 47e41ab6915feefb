/*
 * Holds the editable settings of a generation form as one state object that is replaced, not
 * mutated. `build` fills it from the initial input and the config, `followModel` refits it to a
 * model, and the other methods write their parts through `#change`. Characters, prompts and the
 * two-shot flag belong together, so methods that swap sides or leave two-shot mode write the
 * affected ones in a single step. If no initial characters are given, a listener on the user's own
 * characters can still fill an empty selection later.
 */
import type { Character } from '@/features/character/domain/character';
import { charactersProvider } from '@/features/character/state/characters';
import type { AiModel } from '@/features/gen_common/ai_model/domain/ai_model';
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
import { getNegativePrompt } from '@/features/gen_common/prompt/data/negative_prompt';
import { joinPrompts } from '@/features/gen_common/prompt/domain/join_prompts';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { Notifier, type NotifierProvider, notifierProvider } from '@/state';
import { offeredSize } from '../domain/picture_sizes';
import { T2iCharacterList } from '../domain/t2i_character_list';
import {
  inputForModel,
  mostStyleImages,
  type T2iInitialInput,
  type T2iInput,
  type T2iPrompts,
  toSingle,
} from '../domain/t2i_input';

interface CharacterTap {
  /** Called if there are two characters already. */
  readonly onMaxSelected: () => void;
  /** The character to replace with the tapped one. */
  readonly replaceCharacter?: Character | undefined;
}

/** The current settings of one text-to-image screen. */
class T2iInputNotifier extends Notifier<T2iInput> {
  constructor(private readonly initial: T2iInitialInput) {
    super();
  }

  /** The numbers and the size are placeholders until the screen has a model. */
  override build(): T2iInput {
    // `??` replaces only null and undefined, so an initial 0, empty text or empty character list
    // is kept. `#firstOwnCharacter` therefore runs, and registers its listener, only when no
    // character list was passed at all. The configured extraction default is a percentage: 40
    // becomes 0.4 in the state.
    const { initial, ref } = this;
    const { styleExtractionScaleDefaultValue } = ref.read(abTestConfigProvider);
    return {
      characters: new T2iCharacterList(initial.initialCharacters ?? this.#firstOwnCharacter()),
      isTwoShot: initial.initialIsTwoShot ?? false,
      prompts: { whole: initial.initialText ?? '', left: '', right: '' },
      negativePrompt: initial.initialNegativePrompt ?? getNegativePrompt(ref),
      isDefaultNegativePrompts: true,
      imageSize: initial.initialSize ?? offeredSize(undefined, false),
      steps: initial.initialSteps ?? 25,
      scale: initial.initialScale ?? 7,
      beautyScope: initial.initialBeautyScope ?? 100,
      styleImageUrls: [],
      styleExtractionScale: styleExtractionScaleDefaultValue / 100,
    };
  }

  /** Applies the recommended values of another model. */
  followModel(model: AiModel): void {
    // The initial input is passed along with the current state, so both are available when the
    // values for the new model are chosen.
    this.state = inputForModel(this.state, model, this.initial);
  }

  updatePrompts(prompts: Partial<T2iPrompts>): void {
    // `#change` merges only the top level, so the prompts are merged here first. Passing just `{
    // left }` to `#change` would lose `whole` and `right`.
    this.#change({ prompts: { ...this.state.prompts, ...prompts } });
  }
  addToPrompt(words: string): void {
    this.updatePrompts({ whole: joinPrompts(this.state.prompts.whole, words) });
  }
  updateNegativePrompt(negativePrompt: string): void {
    this.#change({ negativePrompt });
  }
  updateIsDefaultNegativePrompts(isDefaultNegativePrompts: boolean): void {
    this.#change({ isDefaultNegativePrompts });
  }
  updateImageSize(imageSize: GenerationImageSize): void {
    this.#change({ imageSize });
  }
  updateSteps(steps: number): void {
    // Steps are whole numbers in the state: 25.9 is stored as 25. The scale is cut the same way,
    // while the beauty scope and the extraction scale keep their fractions.
    this.#change({ steps: Math.floor(steps) });
  }
  updateScale(scale: number): void {
    this.#change({ scale: Math.floor(scale) });
  }
  updateBeautyScope(beautyScope: number): void {
    this.#change({ beautyScope });
  }
  updateStyleExtractionScale(styleExtractionScale: number): void {
    this.#change({ styleExtractionScale });
  }

  /** Two overlapping picks may add more pictures than allowed, so the rest is dropped. */
  addStyleImageUrls(urls: readonly string[]): void {
    // The new pictures go last, so the cut below drops the newest ones. With a limit of 3, two
    // present and two added keep both old ones and the first new one.
    const all = [...this.state.styleImageUrls, ...urls];
    this.#change({ styleImageUrls: all.slice(0, mostStyleImages) });
  }
  /** Removes only the picture at this position. */
  clearStyleImageUrls(position: number): void {
    // The position must be an index of the current list. One past the end removes nothing, but a
    // negative one counts from the end, so -1 would remove the last picture.
    this.#change({ styleImageUrls: this.state.styleImageUrls.toSpliced(position, 1) });
  }

  swapPromptAndCharacters(): void {
    const { prompts, characters } = this.state;
    const { left, right } = prompts;
    // Both sides swap in the same update, so each prompt stays with its character. The `whole`
    // prompt isn't tied to a side and is kept.
    this.#change({
      prompts: { ...prompts, left: right, right: left },
      characters: characters.swap(),
    });
  }

  onCharacterSelected(character: Character, { onMaxSelected, replaceCharacter }: CharacterTap) {
    const { characters, isTwoShot } = this.state;
    // Outside two-shot mode a tap replaces the selection, and `replaceCharacter` is ignored. In
    // two-shot mode the order of the checks matters: an explicit replacement wins over the toggle,
    // and a selected character is removed before the limit is checked, so it can be deselected
    // even when two are chosen.
    if (!isTwoShot) this.#change({ characters: characters.replace(character) });
    else if (replaceCharacter !== undefined) {
      this.#change({ characters: characters.replaceWhere(replaceCharacter, character) });
    } else if (characters.has(character)) {
      this.#change({ characters: characters.remove(character) });
    } else if (characters.selected.length < 2) {
      this.#change({ characters: characters.add(character) });
    } else onMaxSelected();
  }

  /** `fallback` is used if no character is selected. */
  onIsTwoShotUpdated(isTwoShot: boolean, fallback: Character | undefined): void {
    if (isTwoShot) {
      // Turning the mode on changes only the flag; characters and prompts stay as they are.
      this.#change({ isTwoShot });
      return;
    }
    const { characters, prompts } = this.state;
    // Undefined `slots` don't count as "nobody chosen", so in that case the fallback isn't put in.
    const isNobodyChosen = characters.slots !== undefined && characters.selected.length === 0;
    const chosen = isNobodyChosen ? characters.replace(fallback) : characters;
    this.#change({ isTwoShot, characters: chosen.toSingle(), prompts: toSingle(prompts) });
  }

  onUseCharacterButtonTapped(usesCharacter: boolean, fallback: Character | undefined): void {
    const { characters, prompts } = this.state;
    if (usesCharacter) this.#change({ characters: characters.replace(fallback) });
    else {
      // Without characters there can be no two-shot, so the flag and the prompts go back to single
      // mode in the same update.
      this.#change({
        characters: characters.clear(),
        isTwoShot: false,
        prompts: toSingle(prompts),
      });
    }
  }

  /** The screen may open before the user's characters are loaded: it selects the first one then. */
  #firstOwnCharacter(): readonly Character[] {
    // The callback runs later and reads `this.state` afresh, so it sees any choice the user has
    // made in the meantime.
    this.ref.listen(charactersProvider, ({ characters: [first] }, previous) => {
      // True only for a change from an empty list. Without a previous value the comparison is with
      // undefined, and gives false.
      const hadNone = previous?.characters.length === 0;
      // Only an empty `slots` list is filled. An existing selection is kept, and so are undefined
      // `slots`.
      if (hadNone && first !== undefined && this.state.characters.slots?.length === 0) {
        this.#change({ characters: this.state.characters.replace(first) });
      }
    });
    // Gives a list of one character, or an empty one while there are none, which is the case the
    // listener waits for.
    return this.ref.read(charactersProvider).characters.slice(0, 1);
  }

  #change(part: Partial<T2iInput>): void {
    // A shallow merge into a new object. A key that is present with the value undefined would
    // overwrite the current value, so callers leave out what they don't change.
    this.state = { ...this.state, ...part };
  }
}

export type T2iInputProvider = NotifierProvider<T2iInputNotifier, T2iInput>;

/** Each screen creates its own. */
export function t2iInputProvider(initial: T2iInitialInput): T2iInputProvider {
  return notifierProvider(() => new T2iInputNotifier(initial), { name: 't2iInputProvider' });
}
