import { type ReactNode, useId } from 'react';
import { AsyncTextButton } from '../buttons/async_text_button';
import styles from './titled_section.module.css';

interface Props {
  readonly title: string;
  /** Stands across from the title. */
  readonly action?: { readonly text: string; readonly onPressed: () => void } | undefined;
  readonly children: ReactNode;
}

/** A part of a page under its title. What it holds keeps its own distance from the edges. */
export function TitledSection({ title, action, children }: Props) {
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
