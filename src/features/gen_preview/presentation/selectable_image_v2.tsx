/*
 * Draws a picture as a toggle button that is loading, selected or plain. It keeps no state: the
 * parent passes both flags and handles the tap. While loading, the spinner replaces the picture
 * and the check mark, but the selected style and `aria-pressed` still apply.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { type Length, s } from '@/shared/themes/scale';
import styles from './selectable_image_v2.module.css';

interface Props {
  readonly isSelected: boolean;
  readonly isLoading: boolean;
  /**
   * Not used while `isLoading` is true.
   */
  readonly url: string;
  readonly width: Length;
  readonly height: Length;
  readonly label: string;
  /**
   * Also called while loading, since the button is marked as busy but not disabled. The caller has
   * to ignore such taps if they make no sense.
   */
  readonly onTap: () => void;
}

/** A selectable picture, with a spinner while it is being made. */
export function SelectableImageV2(props: Props) {
  const { isSelected, isLoading, url, width, height, label, onTap } = props;
  return (
    <button
      type="button"
      className={`${styles.tile} ${isSelected ? styles.selected : ''}`}
      style={{ width, height }}
      aria-label={label}
      aria-pressed={isSelected}
      aria-busy={isLoading}
      onClick={onTap}
    >
      {isLoading ? (
        <AppCircularProgressIndicator radius={18} strokeWidth={8} />
      ) : (
        <>
          <FitNetworkImage url={url} size={height} />
          {isSelected && (
            <span className={styles.veil}>
              <CheckCircleIcon weight="fill" style={{ fontSize: s(24) }} />
            </span>
          )}
        </>
      )}
    </button>
  );
}
