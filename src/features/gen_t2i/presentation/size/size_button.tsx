/*
 * Draws one tile for choosing a size, either a frame in the shape of the picture or the label for
 * custom sizes. The parent decides which tile is selected and learns of a press through onTap.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import {
  type GenerationImageSize,
  nearestStandardAspectRatio,
} from '@/features/gen_common/domain/generation_image_size';
import { hapticSelection } from '@/platform/haptics';
import { useL10n } from '@/shared/l10n/use_l10n';
import styles from './size_button.module.css';

interface Props {
  /** Absent for the button that selects a custom size. */
  readonly imageSize?: GenerationImageSize;
  readonly isSelected: boolean;
  readonly onTap: () => void;
}

export function SizeButton({ imageSize, isSelected, onTap }: Props) {
  const l10n = useL10n();
  const press = () => {
    hapticSelection();
    onTap();
  };
  // The frame has the exact ratio, while its text is the nearest standard one. A square counts as
  // wide, since its width is not less than its height.
  return (
    <button type="button" className={styles.tile} aria-pressed={isSelected} onClick={press}>
      {imageSize === undefined ? (
        l10n.otherSizeButton
      ) : (
        <span
          className={imageSize.width < imageSize.height ? styles.upright : styles.wide}
          style={{ aspectRatio: imageSize.width / imageSize.height }}
        >
          {nearestStandardAspectRatio(imageSize)}
        </span>
      )}
      {isSelected && <CheckCircleIcon className={styles.mark} weight="fill" />}
    </button>
  );
}
