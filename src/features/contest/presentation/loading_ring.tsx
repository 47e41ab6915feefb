import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import styles from './loading_ring.module.css';

/** Stands in the middle of the place of what is being loaded. */
export function LoadingRing({ color }: { readonly color?: string }) {
  return (
    <div className={styles.place}>
      <AppCircularProgressIndicator radius={14} strokeWidth={4} color={color} />
    </div>
  );
}
