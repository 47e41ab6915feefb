import { CameraPlusIcon } from '@phosphor-icons/react/dist/csr/CameraPlus';
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './picture_slots.module.css';

interface Props {
  readonly label: string;
  readonly onPressed: () => void;
}

/** An empty slot that lets the user add a picture from the device. */
export function AddPictureBox({ label, onPressed }: Props) {
  return (
    <button type="button" className={styles.add} aria-label={label} onClick={onPressed}>
      <CameraPlusIcon />
    </button>
  );
}

/** Shown on the top right corner of an uploaded picture. */
export function RemovePictureButton({ onPressed }: Pick<Props, 'onPressed'>) {
  const l10n = useL10n();
  return (
    <button type="button" className={styles.remove} aria-label={l10n.delete} onClick={onPressed}>
      <XIcon weight="bold" />
    </button>
  );
}
