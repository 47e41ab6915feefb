import { useRef } from 'react';
import { useStream } from '@/shared/hooks/use_stream';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { selectedActiveTabStreamProvider } from '@/shared/services/tab_state';
import { OwnProfile } from './own_profile';

/** The own page as a tab, which goes to its top when it is tapped again. */
export function NewMyUserPageScreen() {
  const scroller = useRef<HTMLDivElement>(null);
  useStream(selectedActiveTabStreamProvider, (tab) => {
    if (tab === 'NewMyUserRouterRoute') scrollToTop(scroller.current);
  });
  return <OwnProfile ref={scroller} />;
}
