import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import type { ReactNode } from 'react';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import styles from './icon_buttons.module.css';

interface Props {
  readonly icon?: ReactNode;
  /** What a screen reader calls it. */
  readonly label?: string;
}

/** Closes the page or dialog that contains it. */
export function PopButton({ icon = <CaretLeftIcon />, label }: Props) {
  const names = useControlNames();
  const context = useBuildContext();
  return (
    <button
      type="button"
      data-way-out
      className={styles.plain}
      aria-label={label ?? names.back}
      onClick={() => context.close()}
    >
      {icon}
    </button>
  );
}
