/*
 * Frames a panel as a labelled section: a row with the close button and the given header, and the
 * children below. The close button stands outside the scrolled part, so it stays in reach however
 * many buttons the header has. Closing is left to the caller.
 */
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import type { ReactNode } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import { scrolledByMouse } from '@/shared/presentation/gestures/scrolled_by_mouse';
import styles from './panels.module.css';
import { ToolButton } from './tool_button';

interface Props {
  /** The label for screen readers. */
  readonly name: string;
  readonly onClose: () => void;
  /** Shown beside the close button. */
  readonly header: ReactNode;
  readonly children: ReactNode;
}

export function Panel({ name, onClose, header, children }: Props) {
  const l10n = useL10n();
  return (
    <section className={styles.panel} aria-label={name}>
      <div className={styles.header}>
        <ToolButton icon={XIcon} label={l10n.close} onPressed={onClose} />
        <div ref={scrolledByMouse} className={styles.actions}>
          {header}
        </div>
      </div>
      {children}
    </section>
  );
}
