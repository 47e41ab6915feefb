import type { ReactNode } from 'react';
import { CloseButton } from '@/shared/presentation/buttons/close_button';
import { AppDialog } from '@/shared/presentation/dialogs/app_dialog';
import { s } from '@/shared/themes/scale';
import styles from './chat_dialog.module.css';

interface Props {
  readonly icon: ReactNode;
  readonly title: ReactNode;
  /** Scrolls if the screen is too low. */
  readonly children: ReactNode;
  readonly actions: ReactNode;
}

/** A dialog with a badge above its title and a close button. */
export function ChatDialog({ icon, title, children, actions }: Props) {
  return (
    <AppDialog
      insetPadding={`0 ${s(16)}`}
      className={styles.panel}
      title={
        <span className={styles.title}>
          <span className={styles.badge}>{icon}</span>
          {title}
        </span>
      }
    >
      <div className={styles.close}>
        <CloseButton />
      </div>
      <div className={styles.body}>{children}</div>
      <div className={styles.actions}>{actions}</div>
    </AppDialog>
  );
}
