import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import styles from './loading_ring.module.css';

/** Stands for what is being loaded on the contest's orange, or on a dialog's shade. */
export function LoadingRing() {
  return (
    <div className={styles.place}>
      <AppCircularProgressIndicator radius={14} strokeWidth={4} color="var(--on-accent)" />
    </div>
  );
}
