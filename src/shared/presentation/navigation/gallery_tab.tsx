import { ScaleDown } from '../layout/scale_down';
import styles from './gallery_tab.module.css';

/** A tab's label as a chip, for an `AppTabBar` with `hasChips`. */
export function GalleryTab({ label }: { readonly label: string }) {
  return (
    <span className={styles.chip}>
      <ScaleDown>{label}</ScaleDown>
    </span>
  );
}
