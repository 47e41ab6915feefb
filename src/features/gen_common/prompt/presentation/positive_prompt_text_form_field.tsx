/*
 * Renders the prompt for what the picture shows, in one of two layouts. Normally a single
 * autocomplete field edits the whole prompt and offers shuffle, copy and clear. In a two-shot, the
 * whole prompt gets a smaller field, followed by one field for each side with a swap button
 * between them. All texts belong to the caller and are changed through the callbacks of their
 * EditedText.
 */
import { ArrowsDownUpIcon } from '@phosphor-icons/react/dist/csr/ArrowsDownUp';
import type { ReactNode } from 'react';
import type { Character } from '@/features/character/domain/character';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppTextCopyButton } from '@/shared/presentation/buttons/app_text_copy_button';
import { copyText } from '@/shared/presentation/copy_text';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { SectionTitle } from '../../presentation/section_title';
import type { EditedText } from '../domain/edited_text';
import { CustomAutocomplete } from './custom_autocomplete';
import { Image2PromptButton } from './image2_prompt_button';
import styles from './positive_prompt_text_form_field.module.css';

interface Props {
  /**
   * Edited in both layouts, so its text survives a switch between them.
   */
  readonly whole: EditedText;
  /** Adds a picture's description to the whole prompt as it is by then. */
  readonly onDescribed: (description: string) => void;
  /** The prompts of the two characters in a two-shot. */
  readonly left?: EditedText;
  /**
   * A side without an EditedText is left out of the two-shot, while the swap button stays.
   */
  readonly right?: EditedText;
  readonly isTwoShot?: boolean;
  /**
   * The component moves nothing itself: the caller has to exchange the texts, and the characters
   * if they should follow.
   */
  readonly onSwap?: () => void;
  readonly leftCharacter?: Character | undefined;
  readonly rightCharacter?: Character | undefined;
}

/** The field for what the picture shows. */
export function PositivePromptTextFormField(props: Props) {
  // Both layouts receive onDescribed. Switching isTwoShot swaps one subtree for the other, so a
  // description may arrive after the control that requested it has gone; the callback therefore
  // must not depend on the layout.
  const { whole, onDescribed, left, right, isTwoShot } = props;
  const l10n = useL10n();
  const names = useControlNames();
  return (
    <section className={styles.section}>
      <SectionTitle title={l10n.reflectElements} />
      {isTwoShot ? (
        <>
          <PromptField title={l10n.applyToAll} edited={whole} minLines={2}>
            <span className={styles.end}>
              <Image2PromptButton onDescribed={onDescribed} />
            </span>
          </PromptField>
          {left && (
            <PromptField title={l10n.leftSide} edited={left} minLines={3}>
              <Avatar character={props.leftCharacter} />
            </PromptField>
          )}
          <div className={styles.swap}>
            <AppIconButton
              icon={<ArrowsDownUpIcon weight="bold" />}
              label={names.swap}
              onPressed={props.onSwap}
            />
          </div>
          {right && (
            <PromptField title={l10n.rightSide} edited={right} minLines={3}>
              <Avatar character={props.rightCharacter} />
            </PromptField>
          )}
        </>
      ) : (
        <CustomAutocomplete
          {...whole}
          type="prompt"
          label={l10n.reflectElements}
          minLines={5}
          onDescribed={onDescribed}
          showShuffle
          showCopy
          showClear
        />
      )}
    </section>
  );
}

interface PromptFieldProps {
  /**
   * Used twice: as the visible heading and as the label of the field.
   */
  readonly title: string;
  readonly edited: EditedText;
  readonly minLines: number;
  /**
   * Placed between the title and the copy button: the picture button for the whole prompt, an
   * avatar for a side.
   */
  readonly children: ReactNode;
}

/** One of several prompts, with its title and a copy button above it. */
function PromptField({ title, edited, minLines, children }: PromptFieldProps) {
  const context = useBuildContext();
  const ref = useProviderRef();
  return (
    <div>
      <div className={styles.heading}>
        <span>{title}</span>
        {children}
        <AppTextCopyButton onPressed={() => copyText(context, ref, edited.text)} />
      </div>
      <CustomAutocomplete {...edited} type="prompt" label={title} minLines={minLines} />
    </div>
  );
}

/**
 * Without a character the span is still rendered, just empty, so the heading keeps the same
 * elements.
 */
function Avatar({ character }: { readonly character: Character | undefined }) {
  return (
    <span className={styles.avatar}>
      {character && (
        <AppRoundImage url={character.avatarS3} size={s(24)} alt={character.avatarName} />
      )}
    </span>
  );
}
