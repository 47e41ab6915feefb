import { DeferredListeners } from '@/platform/listeners';
import { provider } from '@/state';

/** The service has accepted a change to one of the signed-in person's characters. */
export const onUpdateCharacterStreamProvider = provider(() => new DeferredListeners<void>(), {
  name: 'onUpdateCharacterStreamProvider',
  keepAlive: 'device',
});
