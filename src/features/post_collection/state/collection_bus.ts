import { DeferredListeners } from '@/platform/listeners';
import type { Result } from '@/shared/domain/result';
import { isOutcomeUnknown } from '@/shared/network/or_read_again';
import { provider, type Ref } from '@/state';
import type { BuildRef } from '@/state/provider';
import type { PostCollectionCollectorRole } from '../domain/collector_role';
import type {
  CollectionTexts,
  PostCollection,
  PostCollectionCollector,
} from '../domain/post_collection';

/** What has happened to the collection with this id. */
export type CollectionChange = { readonly id: string } & (
  | { readonly kind: 'created'; readonly collection: PostCollection }
  | { readonly kind: 'edited'; readonly texts: CollectionTexts }
  | { readonly kind: 'invited'; readonly collector: PostCollectionCollector }
  | {
      readonly kind: 'roleChanged';
      readonly username: string;
      readonly role: PostCollectionCollectorRole;
    }
  | { readonly kind: 'collectorRemoved'; readonly username: string }
  | { readonly kind: 'deleted' | 'postsChanged' | 'accepted' | 'declined' | 'joinedByLink' }
  /** A request has failed but may have taken effect, so subscribers refetch the collection. */
  | { readonly kind: 'uncertain' }
);

export const collectionChangesProvider = provider(() => new DeferredListeners<CollectionChange>(), {
  name: 'collectionChangesProvider',
  keepAlive: 'device',
});

export function publishCollectionChange(ref: Ref, change: CollectionChange): void {
  ref.read(collectionChangesProvider).emit(change);
}

/** Returns a request's result, and publishes its change if the service has accepted it. */
export async function publishWhenDone(
  ref: Ref,
  request: Promise<Result<unknown>>,
  change: CollectionChange,
): Promise<Result<unknown>> {
  const result = await request;
  if (result.ok) publishCollectionChange(ref, change);
  else if (isOutcomeUnknown(result))
    publishCollectionChange(ref, { kind: 'uncertain', id: change.id });
  return result;
}

/** Subscribes to the changes until the provider is rebuilt or disposed. */
export function hearCollectionChanges(
  ref: BuildRef,
  onChange: (change: CollectionChange) => void,
): void {
  ref.onDispose(ref.read(collectionChangesProvider).add(onChange));
}
