import type { Mission } from '@/features/quest/domain/mission';
import { DeferredListeners } from '@/platform/listeners';
import { provider, stateProvider } from '@/state';
import type { FollowState } from '../domain/relation';

/** What the signed-in person now is to somebody. A change that fails is taken back by another. */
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

/** The backend has blocked somebody for the signed-in person, or lifted the block. */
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

/** The quest that a follow has achieved, until a screen congratulates on it. */
export const followMissionProvider = stateProvider<Mission | undefined>(() => undefined, {
  name: 'followMissionProvider',
  keepAlive: true,
});
