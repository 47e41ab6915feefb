import type { AsyncValue, Provider } from '@/state';
import { useProviderRef } from '@/state/react';
import { useOnMount } from './use_on_mount';

/**
 * Fetches again if an earlier screen, which may still be closing, has left an error in the state.
 */
export function useNewAttempt(provider: Provider<AsyncValue<unknown>>): void {
  const ref = useProviderRef();
  useOnMount(() => {
    if (ref.read(provider).kind === 'error') ref.invalidate(provider);
  });
}
