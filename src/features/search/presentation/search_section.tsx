/*
 * Lays out a titled part of a page, with an optional text button in the title's row and the
 * content below. Without an action, the title stands alone.
 */
import { type ReactNode, useId } from 'react';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import styles from './search_section.module.css';

interface Props {
  readonly title: string;
  /** Stands across from the title. */
  readonly action?: { readonly text: string; readonly onPressed: () => void } | undefined;
  readonly children: ReactNode;
}

export function SearchSection({ title, action, children }: Props) {
  // Ties the section to its heading for screen readers. A generated id keeps several sections on
  // one page from sharing an id.
  const titleId = useId();
  return (
    <section aria-labelledby={titleId}>
      <div className={styles.head}>
        <h2 id={titleId} className={styles.title}>
          {title}
        </h2>
        {action && (
          <AsyncTextButton
            child={<span className={styles.action}>{action.text}</span>}
            onPressed={action.onPressed}
          />
        )}
      </div>
      {children}
    </section>
  );
}
