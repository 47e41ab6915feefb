/*
 * Shows the sides of a custom size as two buttons, each of which opens the wheel for its side. No
 * state is kept here: a change goes to the parent as a complete size, and the numbers shown follow
 * only when the parent passes it back.
 */
import { CaretDownIcon } from '@phosphor-icons/react/dist/csr/CaretDown';
import type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './image_size_field_group.module.css';
import { showPicker } from './show_picker';

interface Props {
  readonly imageSize: GenerationImageSize;
  readonly onChanged: (imageSize: GenerationImageSize) => void;
}

/** The width and height of a custom size. */
export function ImageSizeFieldGroup({ imageSize, onChanged }: Props) {
  const l10n = useL10n();
  const { width, height } = imageSize;
  return (
    <div className={styles.group}>
      <SideField
        label={l10n.width}
        side={width}
        onChanged={(side) => onChanged({ width: side, height })}
      />
      <SideField
        label={l10n.height}
        side={height}
        onChanged={(side) => onChanged({ width, height: side })}
      />
    </div>
  );
}

interface SideProps {
  readonly label: string;
  readonly side: number;
  readonly onChanged: (side: number) => void;
}

/**
 * The wheel keeps the onChanged from the moment of the click and calls it at each step. The other
 * side in it is therefore the one from that moment, which holds while only one wheel is open.
 */
function SideField({ label, side, onChanged }: SideProps) {
  const context = useBuildContext();
  return (
    <button
      type="button"
      className={styles.field}
      aria-haspopup="dialog"
      onClick={() => showPicker(context, label, side, onChanged)}
    >
      {label}
      <span className={styles.line}>
        <span className={styles.box}>
          {side}
          <CaretDownIcon weight="bold" />
        </span>
        px
      </span>
    </button>
  );
}
