import { useContext } from 'react';
import { CurrentContext } from '@/router/build_context';
import { crashReporterProvider } from '@/shared/services/device_providers';
import { useProviderRef } from '@/state/react';
import { DirectRequestException } from './or_error_screen';
import { showToast } from './toasts/show_toast';

/** For failures that an action didn't handle itself: the user is told, and so is crash reporting. */
export function useFailureReport(): (error: unknown) => void {
  const context = useContext(CurrentContext);
  const ref = useProviderRef();
  return (error) => {
    ref.read(crashReporterProvider).record(error, { fatal: false });
    if (error instanceof DirectRequestException && error.isShown) return;
    if (context?.mounted) showToast(context, ref, context.l10n.errorOccurred, { type: 'error' });
  };
}
