import { useRef } from 'react';
import { wantsLessMotion } from '@/platform/motion';
import { useStream } from '@/shared/hooks/use_stream';
import { selectedActiveTabStreamProvider } from '@/shared/services/tab_state';
import { OwnProfile } from './own_profile';

/** The own page as a tab, which goes to its top when it is tapped again. */
export function NewMyUserPageScreen() {
  const scroller = useRef<HTMLDivElement>(null);
  useStream(selectedActiveTabStreamProvider, (tab) => {
    if (tab !== 'NewMyUserRouterRoute') return;
    scroller.current?.scrollTo({ top: 0, behavior: wantsLessMotion() ? 'instant' : 'smooth' });
  });
  return <OwnProfile ref={scroller} hasPopButton={false} />;
}
