/*
 * Combines a text field, its completion list and a row of buttons around a text that the parent
 * owns. Typing reports the new text and starts a search; choosing a completion or pressing a
 * button closes the list first and then reports the change. The field's ref gives access to the
 * cursor, which the text alone doesn't carry.
 */
import { useEffect, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import type { EditedText } from '../domain/edited_text';
import { completeWord } from '../domain/word_completion';
import { CompletionList } from './completion_list';
import styles from './custom_autocomplete.module.css';
import { type FieldButtonChoice, FieldButtons } from './field_buttons';
import { useCompletions } from './use_completions';

type TextElement = HTMLInputElement | HTMLTextAreaElement;

interface Props extends EditedText, FieldButtonChoice {
  /** Either a prompt, or the free answer to a theme's question. */
  readonly type: 'prompt' | 'themeText';
  readonly showOptions?: boolean;
  readonly minLines?: number;
  readonly hintText?: string;
  /** The label for screen readers; the hint by default. */
  readonly label?: string;
  /** Focuses the field whenever this becomes true. */
  readonly autofocus?: boolean;
}

/** A text field that completes the word at the cursor. */
export function CustomAutocomplete({
  text,
  onChanged,
  type,
  showOptions = true,
  minLines = 1,
  hintText,
  label,
  autofocus = false,
  onDescribed,
  ...buttons
}: Props) {
  const l10n = useL10n();
  const field = useRef<TextElement>(null);
  const place = useRef<HTMLDivElement>(null);
  const completions = useCompletions(field, place);
  useEffect(() => {
    if (autofocus) field.current?.focus();
  }, [autofocus]);

  // Shared by chosen completions and the buttons, whose new text makes the open list outdated.
  const replace = (next: string) => {
    completions.close();
    onChanged(next);
  };
  // Handed on only when onDescribed exists, which is why the assertion below holds. The parent
  // gets the bare description and decides how to merge it.
  const addDescription = (description: string) => {
    completions.close();
    onDescribed!(description);
  };
  const choose = (word: string) => {
    const element = field.current!;
    // With "cat, do", the cursor at 7 and the word "dog", this gives "cat, dog, " and cursor 10,
    // ready for the next word. A null selectionStart counts as the end of the text.
    const completed = completeWord({ text, cursor: element.selectionStart ?? text.length }, word);
    // Set before React renders, or the cursor would jump to the end.
    element.value = completed.text;
    // The focus returns to the field without the browser scrolling to it.
    element.focus({ preventScroll: true });
    element.setSelectionRange(completed.cursor, completed.cursor);
    replace(completed.text);
  };

  return (
    <div className={styles.autocomplete}>
      <div ref={place}>
        <AppTextFormField
          ref={field}
          value={text}
          onChanged={(next) => {
            onChanged(next);
            // Only typing gets here. A chosen completion goes through replace instead, so it
            // doesn't start another search.
            if (showOptions) completions.search();
          }}
          hintText={hintText ?? l10n.inputText2}
          label={label}
          minLines={type === 'prompt' ? minLines : 2}
          maxLines={type === 'prompt' ? 15 : 8}
        />
        {showOptions && completions.options.length > 0 && (
          <CompletionList field={field} options={completions.options} onChosen={choose} />
        )}
      </div>
      <FieldButtons
        text={text}
        onChanged={replace}
        onDescribed={onDescribed && addDescription}
        {...buttons}
      />
    </div>
  );
}
