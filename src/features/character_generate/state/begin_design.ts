import type { CharacterDetail } from '@/features/character/domain/character_detail';
import type { Ref } from '@/state';
import { defaultPictures } from '../data/design_pictures';
import { readSavedOptions } from '../data/option_readers';
import { addHistory, getCurrentHistory } from '../domain/character_generate_history';
import type { CategorizedCharacterPromptOptions } from '../domain/character_prompt_option';
import { savedSelection } from '../domain/default_choices';
import { changeHistory, type Design } from './design_state';
import { forgetGuestDesign, guestDesign } from './held_design';

/**
 * Adds the first version: the default design, or that of the character being redesigned. New members
 * go on with what they designed as a guest, if that has not become a character.
 */
export function beginDesign(
  ref: Ref,
  design: Design,
  catalogue: CategorizedCharacterPromptOptions,
  source?: CharacterDetail,
  initialStandingS3?: string,
): void {
  const held = ref.read(guestDesign.historyProvider);
  const heldVersion = getCurrentHistory(held);
  if (source === undefined && heldVersion !== undefined) {
    ref.notifier(design.selectionProvider).set(heldVersion.selection);
    changeHistory(ref, design, () => held);
    forgetGuestDesign(ref);
    return;
  }
  const selection = savedSelection(catalogue, readSavedOptions(source?.prompts ?? []));
  const defaults = defaultPictures(ref);
  ref.notifier(design.selectionProvider).set(selection);
  changeHistory(ref, design, (history) =>
    addHistory(history, {
      selection,
      standingImage: { image: initialStandingS3 || defaults.standing },
      distortingImage: { image: source?.chibiS3 ?? defaults.distorting },
      isOriginal: source !== undefined,
    }),
  );
}
