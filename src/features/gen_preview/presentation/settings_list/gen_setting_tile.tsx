/*
 * Renders one setting as a term and its description, so it has to stand inside a `dl`.
 */
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import styles from './gen_setting_tile_list.module.css';

export interface GenSetting {
  readonly label: string;
  /** A text, or the address of a picture. */
  readonly value: string;
  /**
   * Decides how `value` is read: true loads it as an address, while false or a missing flag prints
   * it as text.
   */
  readonly isPicture?: boolean;
}

export function GenSettingTile({ label, value, isPicture = false }: GenSetting) {
  return (
    <div className={styles.tile}>
      <dt className={styles.label}>{label}</dt>
      <dd className={styles.value}>
        {isPicture ? (
          <span className={styles.picture}>
            <FitNetworkImage url={value} size={40} />
          </span>
        ) : (
          value
        )}
      </dd>
    </div>
  );
}
