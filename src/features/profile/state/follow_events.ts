import { DeferredListeners } from '@/platform/listeners';
import { provider } from '@/state';
import type { FollowState } from '../domain/relation';

/** The signed-in person's new relation to somebody. Another event rolls back a failed change. */
export interface UserFollowParams extends FollowState {
  readonly username: string;
}

export const onUpdateFollowStreamProvider = provider(
  () => new DeferredListeners<UserFollowParams>(),
  {
    name: 'onUpdateFollowStreamProvider',
    keepAlive: 'device',
  },
);

/** The backend has accepted that the signed-in person blocks or unblocks somebody. */
export interface UserBlockParams {
  readonly username: string;
  readonly isBlocking: boolean;
}

export const onUpdateBlockStreamProvider = provider(
  () => new DeferredListeners<UserBlockParams>(),
  {
    name: 'onUpdateBlockStreamProvider',
    keepAlive: 'device',
  },
);
