/*
 * A search field inside a form, so that the keyboard's search key submits it like any form. The
 * text belongs to the caller, which receives each change and the submitted text.
 */
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import type { FormEvent, ReactNode } from 'react';
import { leaveTextField } from '@/features/gen_common/presentation/generation_screen/leave_text_field';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './theme_search_field.module.css';

interface Props {
  readonly text: string;
  readonly onChanged: (text: string) => void;
  /** Never for an empty text. */
  readonly onSubmitted: (text: string) => void;
  /** Stands at the end of the field. */
  readonly children?: ReactNode;
}

export function ThemeSearchField({ text, onChanged, onSubmitted, children }: Props) {
  const l10n = useL10n();
  const submit = (event: FormEvent) => {
    // Without this the browser would send the form itself and reload the page.
    event.preventDefault();
    // Only a text of length zero is held back; one made of spaces is submitted as typed. An empty
    // submit also leaves the focus in the field.
    if (text === '') return;
    leaveTextField();
    onSubmitted(text);
  };
  return (
    <form className={styles.form} onSubmit={submit}>
      <label className={styles.box}>
        <MagnifyingGlassIcon className={styles.icon} weight="bold" />
        <input
          className={styles.text}
          value={text}
          placeholder={l10n.themeSearch}
          aria-label={l10n.themeSearch}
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
