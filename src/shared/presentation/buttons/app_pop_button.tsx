import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import styles from './icon_buttons.module.css';

interface Props {
  /** For a page that only this button closes. */
  readonly onPressed?: () => void;
}

/** The way back of most pages. A page that keeps the Back for itself also keeps this one. */
export function AppPopButton({ onPressed }: Props) {
  const names = useControlNames();
  const { router } = useBuildContext();
  return (
    <button
      type="button"
      className={styles.back}
      aria-label={names.back}
      onClick={onPressed ?? (() => router.pop())}
    >
      <CaretLeftIcon weight="bold" />
    </button>
  );
}
