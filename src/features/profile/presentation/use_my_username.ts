import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef, useWatch } from '@/state/react';
import { getMyProfile, myProfileNotifierProvider } from '../state/my_profile';

/** Empty until the person's profile is loaded. Loads it if nothing else has. */
export function useMyUsername(): string {
  const ref = useProviderRef();
  const report = useFailureReport();
  const username = useWatch(myProfileNotifierProvider, (me) => me.username);
  useOnMount(() => {
    if (username === '') getMyProfile(ref).catch(report);
  });
  return username;
}
