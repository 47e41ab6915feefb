/*
 * Shows the requested buttons in a row, each of which passes its result to the parent, except
 * copying, which leaves the text alone. Shuffling draws random words suited to the locale and
 * selected character, then lets a PromptShuffle merge them into the text.
 */
import { ShuffleIcon } from '@phosphor-icons/react/dist/csr/Shuffle';
import { useState } from 'react';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { AppTextClearButton } from '@/shared/presentation/buttons/app_text_clear_button';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { copyText } from '@/shared/presentation/copy_text';
import { useProviderRef } from '@/state/react';
import { characterTypes } from '../../domain/selected_character_info';
import { selectedCharacterProvider } from '../../state/selected_character';
import type { EditedText } from '../domain/edited_text';
import { generateRandomPrompt } from '../domain/generate_random_prompt';
import { PromptShuffle } from '../domain/prompt_shuffle';
import styles from './field_buttons.module.css';
import { Image2PromptButton } from './image2_prompt_button';

/**
 * An omitted option hides its button, so a field without any of them gets no row.
 */
export interface FieldButtonChoice {
  /** Shows a button that describes a picture. */
  readonly onDescribed?: (description: string) => void;
  readonly showShuffle?: boolean;
  readonly showCopy?: boolean;
  readonly showClear?: boolean;
}

/** The buttons that change a text without typing. */
export function FieldButtons({ text, onChanged, ...shown }: EditedText & FieldButtonChoice) {
  const context = useBuildContext();
  const ref = useProviderRef();
  // Everything besides text and onChanged lands in shown, so a new truthy prop that isn't a button
  // would also make the row appear.
  if (!Object.values(shown).some(Boolean)) return null;
  return (
    <div className={styles.buttons}>
      {shown.onDescribed && <Image2PromptButton onDescribed={shown.onDescribed} />}
      <span className={styles.space} />
      {shown.showShuffle && <ShuffleButton text={text} onChanged={onChanged} />}
      {shown.showCopy && <AppTextCopyButton onPressed={() => copyText(context, ref, text)} />}
      {shown.showClear && <AppTextClearButton onClear={() => onChanged('')} />}
    </div>
  );
}

function ShuffleButton({ text, onChanged }: EditedText) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const names = useControlNames();
  // Created once per mounted button, since it must remember its last result between presses. From
  // "cat", a first press may give "cat, smile, park, " and a second "cat, beach, ", because the
  // unedited result is swapped out. After an edit, the edited text becomes the new base.
  const [prompt] = useState(() => new PromptShuffle());
  const shuffle = () => {
    // Read at the press, so the current character counts without rendering the button again on
    // each change.
    const { characterType } = ref.read(selectedCharacterProvider);
    const words = generateRandomPrompt({
      localeName: context.l10n.localeName,
      isNoCharacter: characterType === characterTypes.none,
    });
    onChanged(prompt.shuffle(text, words));
  };
  return (
    <button type="button" className={styles.shuffle} aria-label={names.shuffle} onClick={shuffle}>
      <ShuffleIcon weight="bold" />
    </button>
  );
}
