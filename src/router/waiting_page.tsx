import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import styles from './notice_page.module.css';

/** Stands in the place of a page whose code is still on its way. */
export function WaitingPage() {
  return (
    <div className={styles.page}>
      <AppCircularProgressIndicator radius={18} strokeWidth={3} />
    </div>
  );
}
