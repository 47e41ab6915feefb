import { ScaleDown } from '../layout/scale_down';
import styles from './gallery_tab.module.css';

/** The label of a tab as a chip, for an `AppTabBar` that `hasChips`. */
export function GalleryTab({ label }: { readonly label: string }) {
  return (
    <span className={styles.chip}>
      <ScaleDown>{label}</ScaleDown>
    </span>
  );
}
