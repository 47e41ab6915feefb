/*
 * Groups rows under a heading. The generated id is unique to each instance, so several sections
 * can share a page and each is still labelled by its own heading.
 */
import { type ReactNode, useId } from 'react';
import styles from '@/shared/presentation/settings_list.module.css';

interface Props {
  readonly title: string;
  readonly children: ReactNode;
}

/** A group of settings with its title. */
export function SettingsSection({ title, children }: Props) {
  const titleId = useId();
  return (
    <section aria-labelledby={titleId}>
      <h2 id={titleId} className={styles.title}>
        {title}
      </h2>
      <div className={styles.items}>{children}</div>
    </section>
  );
}
