import type { AsyncValue, Provider } from '@/state';
import { useProviderRef } from '@/state/react';
import { useOnMount } from './use_on_mount';

/** Asks again where an earlier screen, which may still be on its way out, has left a failure. */
export function useNewAttempt(provider: Provider<AsyncValue<unknown>>): void {
  const ref = useProviderRef();
  useOnMount(() => {
    if (ref.read(provider).kind === 'error') ref.invalidate(provider);
  });
}
