import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import type { FormEvent, ReactNode } from 'react';
import styles from './search_field.module.css';

interface Props {
  readonly hint: string;
  readonly text: string;
  readonly onChanged: (text: string) => void;
  /** Not called for an empty text. */
  readonly onSubmitted: (text: string) => void;
  /** Shown at the end of the field. */
  readonly children?: ReactNode;
}

export function SearchField({ hint, text, onChanged, onSubmitted, children }: Props) {
  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
    if (text === '') return;
    // This closes the keyboard, and keeps it closed when the page gets its focus back.
    event.currentTarget.focus();
    onSubmitted(text);
  };
  return (
    <form className={styles.form} tabIndex={-1} onSubmit={submit}>
      <label className={styles.box}>
        <MagnifyingGlassIcon className={styles.icon} weight="bold" />
        <input
          className={styles.text}
          value={text}
          placeholder={hint}
          aria-label={hint}
          inputMode="search"
          enterKeyHint="search"
          autoComplete="off"
          onChange={(event) => onChanged(event.target.value)}
        />
      </label>
      {children}
    </form>
  );
}
