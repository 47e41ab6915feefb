import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import styles from './loading_ring.module.css';

/** A spinner for the contest's orange background and for the barrier of a dialog. */
export function LoadingRing() {
  return (
    <div className={styles.place}>
      <AppCircularProgressIndicator radius={14} strokeWidth={4} color="var(--on-accent)" />
    </div>
  );
}
