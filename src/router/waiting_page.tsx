import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { NoticePage } from './notice_page';

/** Shown in place of a page whose code is still loading. */
export function WaitingPage() {
  return (
    <NoticePage>
      <AppCircularProgressIndicator radius={18} strokeWidth={3} />
    </NoticePage>
  );
}
