/*
 * Shows a fixed row of emoji and puts the tapped one into the given text area through
 * `replaceInField`. Value and selection are read from the element at the moment of the tap, not
 * from the draft.
 */
import type { RefObject } from 'react';
import { replaceInField } from '@/shared/utils/text_field';
import styles from './emoji_row.module.css';

const emoji = ['❤️', '🎉', '👍', '😊', '🥰', '🤗', '🥳'];

/** Inserts an emoji at the field's selection, or at the end if there is none. */
export function EmojiRow({ field }: { readonly field: RefObject<HTMLTextAreaElement | null> }) {
  const insert = (text: string) => {
    // The field must be mounted by the time of a tap; the composer renders it together with this
    // row.
    const element = field.current!;
    const { value, selectionStart, selectionEnd } = element;
    // In "ab" with the caret after "a", a focused field becomes "a👍b", an unfocused one "ab👍".
    // Selected text is replaced.
    if (element === document.activeElement) {
      replaceInField(element, selectionStart, selectionEnd, text);
    } else replaceInField(element, value.length, value.length, text);
  };
  return (
    <div className={styles.row}>
      {emoji.map((text) => (
        <button key={text} type="button" className={styles.emoji} onClick={() => insert(text)}>
          <span className={styles.chip}>{text}</span>
        </button>
      ))}
    </div>
  );
}
