import type { Listeners } from '@/platform/listeners';
import type { Provider } from '@/state';
import type { BuildRef } from '@/state/provider';

/** Subscribes to a provider's event stream until the build ends. Components use `useStream`. */
export function hear<T>(
  ref: BuildRef,
  stream: Provider<Listeners<T>>,
  onEvent: (event: T) => void,
): void {
  ref.onDispose(ref.read(stream).add(onEvent));
}
