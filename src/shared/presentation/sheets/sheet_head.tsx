import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '../buttons/app_icon_button';
import { ScaleDown } from '../layout/scale_down';
import styles from './sheet_head.module.css';

interface Props {
  readonly title: string;
  /** Replaces the close button. */
  readonly action?: ReactNode;
}

export function SheetHead({ title, action }: Props) {
  const sheet = useBuildContext();
  const l10n = useL10n();
  return (
    <div className={styles.head}>
      <h2 className={styles.title}>
        <ScaleDown>{title}</ScaleDown>
      </h2>
      <div className={styles.action}>
        {action ?? (
          <AppIconButton icon={<XIcon />} label={l10n.close} onPressed={() => sheet.close()} />
        )}
      </div>
    </div>
  );
}
