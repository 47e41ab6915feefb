import { onReconnect, onResume } from '@/platform/app_life';
import { type Provider, provider, type Ref } from '@/state';

/**
 * For what another device may change meanwhile: reads it again when the user or the connection comes
 * back. Pages keep it with `useKeep`, and however many do, it is read once.
 */
export function rereadProvider(name: string, read: (ref: Ref) => unknown): Provider<void> {
  return provider(
    (ref) => {
      const stops = [onResume(() => read(ref)), onReconnect(() => read(ref))];
      ref.onDispose(() => {
        for (const stop of stops) stop();
      });
    },
    { name },
  );
}
