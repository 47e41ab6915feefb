/*
 * Draws a picture tile as a toggle button. The parent owns the selection: a tap only gives haptic
 * feedback and calls back, and the mark and the pressed state follow from the selected prop on the
 * next render. Without an address the tile stays empty but can still be tapped.
 */
import { CheckIcon } from '@phosphor-icons/react/dist/csr/Check';
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import type { CSSProperties } from 'react';
import { hapticSelection } from '@/platform/haptics';
import type { AppGridItemShape } from '@/shared/model/app_grid_item_shape';
import { RetryCachedNetworkImage } from '@/shared/presentation/pictures/retry_cached_network_image';
import type { Length } from '@/shared/themes/scale';
import styles from './generate_attribute_image_item.module.css';

interface Props {
  /** The address of the picture. */
  readonly image?: string | undefined;
  /**
   * Also names the CSS class of the tile and picks the check mark, so a new shape needs a class in
   * the stylesheet.
   */
  readonly shape: AppGridItemShape;
  readonly selected: boolean;
  readonly onTap: () => void;
  /** Omitted in a grid, which sizes its tiles itself. */
  readonly size?: Length;
  readonly height?: Length;
  /**
   * Applied as the button's padding, so the space around the picture reacts to taps too.
   */
  readonly margin?: Length;
  readonly alignment?: CSSProperties['objectPosition'];
  /** Describes the picture. */
  readonly label: string;
}

/** A selectable picture, round or square. */
export function GenerateAttributeImageItem(props: Props) {
  // The height follows the size unless given, which makes the tile square; with neither, the
  // stylesheet and the grid decide.
  const { image, shape, selected, onTap, size, height = size, margin = 0 } = props;
  const press = () => {
    hapticSelection();
    onTap();
  };
  return (
    <button
      type="button"
      className={styles.item}
      style={{ width: size, height, padding: margin }}
      aria-label={props.label}
      aria-pressed={selected}
      onClick={press}
    >
      <span className={`${styles.tile} ${styles[shape]} ${selected ? styles.selected : ''}`}>
        {image && (
          <RetryCachedNetworkImage url={image} size="50%" fit="cover" alignment={props.alignment} />
        )}
        {selected && (
          <span className={styles.mark}>
            {shape === 'circle' ? <CheckIcon weight="bold" /> : <CheckCircleIcon weight="fill" />}
          </span>
        )}
      </span>
    </button>
  );
}
