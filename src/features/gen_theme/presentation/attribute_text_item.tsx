/*
 * Draws a toggle button that keeps no state: the check mark and `aria-pressed` both follow
 * `selected`, so the parent has to update that prop after `onTap`.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import type { Ref } from 'react';
import styles from './attribute_text_item.module.css';

interface Props {
  readonly text: string;
  readonly selected: boolean;
  readonly onTap?: () => void;
  readonly ref?: Ref<HTMLButtonElement> | undefined;
}

/** A selectable text. */
export function AttributeTextItem({ text, selected, onTap, ref }: Props) {
  return (
    <button ref={ref} type="button" className={styles.item} aria-pressed={selected} onClick={onTap}>
      {selected && <CheckIcon weight="bold" />}
      {text}
    </button>
  );
}
