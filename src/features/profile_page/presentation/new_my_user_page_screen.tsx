import { useRef } from 'react';
import { useStream } from '@/shared/hooks/use_stream';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { selectedActiveTabStreamProvider } from '@/shared/presentation/navigation/tab_state';
import { OwnProfile } from './own_profile';

/** The person's own page as a tab. Another tap on the tab scrolls to the top. */
export function NewMyUserPageScreen() {
  const scroller = useRef<HTMLDivElement>(null);
  useStream(selectedActiveTabStreamProvider, (tab) => {
    if (tab === 'NewMyUserRouterRoute') scrollToTop(scroller.current);
  });
  return <OwnProfile ref={scroller} />;
}
