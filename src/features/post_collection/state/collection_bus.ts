import { DeferredListeners } from '@/platform/listeners';
import { type Result, success } from '@/shared/domain/result';
import { orReadAgain } from '@/shared/network/or_read_again';
import { provider, type Ref } from '@/state';
import type { PostCollectionCollectorRole } from '../domain/collector_role';
import type {
  CollectionTexts,
  PostCollection,
  PostCollectionCollector,
} from '../domain/post_collection';
import { isChangeMade } from './is_change_made';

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
  | { readonly kind: 'postAdded' | 'postRemoved'; readonly pictureId: string }
  | { readonly kind: 'deleted' | 'accepted' | 'declined' | 'joinedByLink' }
);

/** A change to a collection that is already there. */
export type LaterChange = Exclude<CollectionChange, { readonly kind: 'created' }>;

export const collectionChangesProvider = provider(() => new DeferredListeners<CollectionChange>(), {
  name: 'collectionChangesProvider',
  keepAlive: 'device',
});

export function publishCollectionChange(ref: Ref, change: CollectionChange): void {
  ref.read(collectionChangesProvider).emit(change);
}

/** Returns a request's result, and publishes its change if the service has made it. */
export async function publishWhenDone(
  ref: Ref,
  request: Promise<Result<unknown>>,
  change: LaterChange,
): Promise<Result<unknown>> {
  const result = await orReadAgain(request, async () =>
    (await isChangeMade(ref, change)) ? success(undefined) : undefined,
  );
  if (result.ok) publishCollectionChange(ref, change);
  return result;
}
