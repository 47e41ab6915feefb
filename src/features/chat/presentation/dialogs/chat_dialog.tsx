import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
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
  const l10n = useL10n();
  const dialog = useBuildContext();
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
        <AppIconButton icon={<XIcon />} label={l10n.close} onPressed={() => dialog.close()} />
      </div>
      <div className={styles.body}>{children}</div>
      <div className={styles.actions}>{actions}</div>
    </AppDialog>
  );
}
