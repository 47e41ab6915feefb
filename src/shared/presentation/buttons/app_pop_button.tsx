import { CaretLeftIcon } from '@phosphor-icons/react/dist/csr/CaretLeft';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import styles from './icon_buttons.module.css';

interface Props {
  /** Replaces going back, for a page that only this button closes. */
  readonly onPressed?: () => void;
}

/** The back button of most pages. A page that intercepts Back also intercepts this button. */
export function AppPopButton({ onPressed }: Props) {
  const names = useControlNames();
  const { router } = useBuildContext();
  return (
    <button
      type="button"
      data-way-out
      className={styles.back}
      aria-label={names.back}
      onClick={onPressed ?? (() => router.back())}
    >
      <CaretLeftIcon weight="bold" />
    </button>
  );
}
