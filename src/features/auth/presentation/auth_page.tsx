import type { ReactNode, Ref, SyntheticEvent } from 'react';
import { flushSync } from 'react-dom';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import styles from './auth_page.module.css';

interface Props {
  readonly title: string;
  readonly form?: Ref<HTMLFormElement>;
  readonly hasWayBack?: boolean;
  readonly children: ReactNode;
}

/** A screen of the sign-in and sign-up: a title, and a narrow column with a form that scrolls. */
export function AuthPage({ title, form, hasWayBack = true, children }: Props) {
  return (
    <AppPage head={<AppBar title={title} leading={hasWayBack ? undefined : false} />}>
      <form
        ref={form}
        className={styles.column}
        noValidate
        onSubmit={(event) => event.preventDefault()}
        onChangeCapture={announceTexts}
        // Whatever these start sends what was last rendered.
        onClickCapture={(event) => flushSync(() => announceTexts(event))}
        onKeyDownCapture={(event) => flushSync(() => announceTexts(event))}
      >
        {children}
      </form>
    </AppPage>
  );
}

/**
 * Password managers fill in all fields before they fire an event for the first, or fire none. The
 * next render would undo what React hasn't heard of. It ignores events for texts that it knows.
 */
function announceTexts({ currentTarget: form }: SyntheticEvent<HTMLFormElement>): void {
  for (const field of form.querySelectorAll('input')) {
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
}

/** A field, or its replacement, with a label above it. */
export function Labelled({ label, children }: { label: string; children: ReactNode }) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the field is among the children
    <label className={styles.labelled}>
      <span className={styles.label}>{label}</span>
      {children}
    </label>
  );
}

/** The form's main button, which the keyboard's Enter also presses. */
export function MainAction({ children }: { children: ReactNode }) {
  return <div data-main-action>{children}</div>;
}

export function pressMainAction(form: HTMLFormElement | null): void {
  form?.querySelector<HTMLButtonElement>('[data-main-action] button')?.click();
}

export function TextLink({ text, onTap }: { text: string; onTap: () => void }) {
  return (
    <button type="button" className={styles.link} onClick={onTap}>
      {text}
    </button>
  );
}

/** Text between two lines. */
export function LineDivider({ text }: { text: string }) {
  return <p className={styles.divider}>{text}</p>;
}
