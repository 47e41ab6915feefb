import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import styles from './icon_buttons.module.css';

/** Closes the page or dialog that contains it. */
export function PopButton() {
  const names = useControlNames();
  const context = useBuildContext();
  return (
    <button
      type="button"
      data-way-out
      className={styles.plain}
      aria-label={names.back}
      onClick={() => context.close()}
    >
      <CaretLeftIcon />
    </button>
  );
}
