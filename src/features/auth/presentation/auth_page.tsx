import type { ReactNode, Ref } from 'react';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import styles from './auth_page.module.css';

interface Props {
  readonly title: string;
  readonly form?: Ref<HTMLFormElement>;
  readonly hasWayBack?: boolean;
  readonly children: ReactNode;
}

/** A screen of the way in: a head, and one narrow column of fields and buttons that scrolls. */
export function AuthPage({ title, form, hasWayBack = true, children }: Props) {
  return (
    <AppPage head={<AppBar title={title} leading={hasWayBack ? undefined : false} />}>
      <form
        ref={form}
        className={styles.column}
        noValidate
        onSubmit={(event) => event.preventDefault()}
      >
        {children}
      </form>
    </AppPage>
  );
}

/** A field, or what stands in its place, under its name. */
export function Labelled({ label, children }: { label: string; children: ReactNode }) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the field is among the children
    <label className={styles.labelled}>
      <span className={styles.label}>{label}</span>
      {children}
    </label>
  );
}

/** The button that the form is for: the keyboard's Enter presses it, too. */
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

/** A few words between two lines. */
export function LineDivider({ text }: { text: string }) {
  return <p className={styles.divider}>{text}</p>;
}
