import { DeferredListeners } from '@/platform/listeners';
import { provider } from '@/state';

/** The signed-in person now follows this user, or no longer does. */
export interface UserFollowParams {
  readonly username: string;
  readonly isFollow: boolean;
}

export const onUpdateFollowStreamProvider = provider(
  () => new DeferredListeners<UserFollowParams>(),
  { name: 'onUpdateFollowStreamProvider', keepAlive: 'device' },
);
