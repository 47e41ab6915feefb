import { DeferredListeners } from '@/platform/listeners';
import { provider, type Ref } from '@/state';
import type { FollowState } from '../domain/relation';

/**
 * What the signed-in person has done about the one with this user name. A follow, or a request to
 * follow, is optimistic: another change rolls back a failed one. A block, which the service has
 * accepted, comes after the end of the follow.
 */
type PersonChange = { readonly username: string } & (
  | ({ readonly kind: 'follow' } & FollowState)
  | { readonly kind: 'block'; readonly isBlocking: boolean }
);

export const peopleChangesProvider = provider(() => new DeferredListeners<PersonChange>(), {
  name: 'peopleChangesProvider',
  keepAlive: 'device',
});

export function publishPersonChange(ref: Ref, change: PersonChange): void {
  ref.read(peopleChangesProvider).emit(change);
}
