import { type ReactNode, useId } from 'react';
import { AsyncTextButton } from '../buttons/async_text_button';
import styles from './titled_section.module.css';

interface Props {
  readonly title: string;
  /** Shown opposite the title. */
  readonly action?: { readonly text: string; readonly onPressed: () => void } | undefined;
  readonly children: ReactNode;
}

/** A section of a page with a title. Its content sets its own margins. */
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
