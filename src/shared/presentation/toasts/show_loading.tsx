import { useEffect } from 'react';
import { type BuildContext, type OverlayHandle, useBuildContext } from '@/router';
import {
  selectedActiveTabStreamProvider,
  selectedTabNameProvider,
} from '@/shared/presentation/navigation/tab_state';
import { useProviderRef } from '@/state/react';
import { AppToast } from './app_toast';

/**
 * Shows what the user is waiting for, until it is closed, its screen closes or a tab is tapped. The
 * screen stays usable.
 */
export function showLoading(context: BuildContext, message: string): OverlayHandle {
  return context.overlay.insert(() => <LoadingNotice screen={context} message={message} />);
}

interface Props {
  readonly screen: BuildContext;
  readonly message: string;
}

function LoadingNotice({ screen, message }: Props) {
  const notice = useBuildContext();
  const ref = useProviderRef();
  useEffect(() => {
    const close = () => notice.close();
    const stops = [
      screen.router.app.subscribe(() => screen.mounted || close()),
      ref.listen(selectedTabNameProvider, close),
      ref.read(selectedActiveTabStreamProvider).add(close),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [screen, notice, ref]);
  return <AppToast message={message} type="loading" position="middle" />;
}
