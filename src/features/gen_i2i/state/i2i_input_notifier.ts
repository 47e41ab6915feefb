/*
 * Holds the settings of one image-to-image screen and offers the methods that change them. The
 * base picture carries its derived pictures with it, stored by type, so replacing it drops them
 * too. Callbacks from uploads and preprocessing may arrive late, so they name the picture they
 * belong to, and the notifier ignores them if it is no longer the current one.
 */
import type { Character } from '@/features/character/domain/character';
import type { I2iType } from '@/features/gen_common/domain/i2i_type';
import { getNegativePrompt } from '@/features/gen_common/prompt/data/negative_prompt';
import { joinPrompts } from '@/features/gen_common/prompt/domain/join_prompts';
import type { UploadedPicture } from '@/features/gen_common/upload/domain/upload_sizes';
import { Notifier, type NotifierProvider, notifierProvider } from '@/state';
import type { Derived, I2iInitialInput, I2iInput } from '../domain/i2i_input';

/** For the type `normal`. An earlier picture made from edges or depth may have a higher one. */
const highestStrength = 90;

/** The current settings of one image-to-image screen. */
class I2iInputNotifier extends Notifier<I2iInput> {
  constructor(private readonly initial: I2iInitialInput) {
    super();
  }

  /**
   * `??` keeps an initial value of 0 or an empty prompt and replaces only a missing one. `||` is
   * used for `i2iSrc`, so an empty source counts as no suggestion.
   */
  override build(): I2iInput {
    const { initial } = this;
    return {
      character: undefined,
      i2iType: initial.initialI2iType ?? 'normal',
      baseImage: undefined,
      suggestedUrl: initial.i2iSrc || undefined,
      strength: initial.initialStrength ?? 75,
      conditioningScale: initial.initialConditioningScale ?? 50,
      prompt: initial.initialPrompt ?? '',
      negativePrompt: initial.initialNegativePrompt ?? getNegativePrompt(this.ref),
      isDefaultNegativePrompts: true,
      displayImageMode: 'baseImage',
    };
  }

  /**
   * Going to `normal` lowers 95 to 90 but leaves 75 as it is. The earlier value isn't remembered,
   * so going back to `depth` keeps 90.
   */
  updateI2iType(i2iType: I2iType): void {
    const { strength } = this.state;
    this.#change({
      i2iType,
      strength: i2iType === 'normal' ? Math.min(strength, highestStrength) : strength,
    });
  }

  /**
   * Starts with an empty `derived`, since the edges or depth of another picture would not fit.
   * Passing undefined removes the picture, and the suggestion goes away in both cases.
   */
  updateBaseImage(picture: UploadedPicture | undefined): void {
    this.#change({ baseImage: picture && { ...picture, derived: {} }, suggestedUrl: undefined });
  }

  /** Removes the picture at `baseUrl`, which can't be used, unless it was replaced meanwhile. */
  takeBackBaseImage(baseUrl: string): void {
    if (this.state.baseImage?.url === baseUrl) this.updateBaseImage(undefined);
  }

  /** Ignored if its base picture was replaced or removed meanwhile. */
  updateDerived(baseUrl: string, type: I2iType, derived: Derived): void {
    const { baseImage } = this.state;
    // Also true when there is no base picture at all.
    if (baseImage?.url !== baseUrl) return;
    // Copies both levels, so the entries of the other types survive, and a result for `canny`
    // doesn't erase the one for `depth`.
    this.#change({
      baseImage: { ...baseImage, derived: { ...baseImage.derived, [type]: derived } },
    });
  }

  toggleDisplayImageMode(): void {
    const showsBase = this.state.displayImageMode === 'baseImage';
    this.#change({ displayImageMode: showsBase ? 'processedImage' : 'baseImage' });
  }

  updateCharacter(character: Character | undefined): void {
    this.#change({ character });
  }
  /**
   * Stores the value as given; the limit for `normal` is applied only when the type changes.
   */
  updateStrength(strength: number): void {
    this.#change({ strength });
  }
  updateConditioningScale(conditioningScale: number): void {
    this.#change({ conditioningScale });
  }
  updatePrompt(prompt: string): void {
    this.#change({ prompt });
  }
  addToPrompt(words: string): void {
    this.updatePrompt(joinPrompts(this.state.prompt, words));
  }
  /**
   * Leaves `isDefaultNegativePrompts` alone, so a caller that wants the flag to follow the text
   * has to set it as well.
   */
  updateNegativePrompt(negativePrompt: string): void {
    this.#change({ negativePrompt });
  }
  updateIsDefaultNegativePrompts(isDefaultNegativePrompts: boolean): void {
    this.#change({ isDefaultNegativePrompts });
  }

  /**
   * Makes a new state object for each change. A key given as undefined still overwrites, which is
   * how `updateCharacter` and `updateBaseImage` clear their fields.
   */
  #change(part: Partial<I2iInput>): void {
    this.state = { ...this.state, ...part };
  }
}

/**
 * Lets other modules name the provider's type while the class itself stays private to this one.
 */
export type I2iInputProvider = NotifierProvider<I2iInputNotifier, I2iInput>;

/** Each screen creates its own. */
export function i2iInputProvider(initial: I2iInitialInput): I2iInputProvider {
  return notifierProvider(() => new I2iInputNotifier(initial), { name: 'i2iInputProvider' });
}
