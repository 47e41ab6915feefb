/*
 * Keeps the paged list of a collection's collectors and sends invitations, role changes and
 * removals. Each function starts its request and gives publishWhenDone a change that carries all
 * the list needs. The list notifier hears that change through collectionChangesProvider and edits
 * its items in place, without fetching again. The functions therefore never touch the list
 * directly.
 */
import type { Result } from '@/shared/domain/result';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { family, notifierProvider, provider, type Ref } from '@/state';
import { postCollectionCoCollectorRepositoryProvider as repositoryProvider } from '../data/co_collector_repository';
import type { PostCollectionCollectorRole } from '../domain/collector_role';
import type { PostCollectionCollector } from '../domain/post_collection';
import { collectionChangesProvider, publishWhenDone } from './collection_bus';

class PostCollectionCoCollectorListStateNotifier extends PagedAsyncStateNotifier<PostCollectionCollector> {
  constructor(private readonly id: string) {
    super();
  }

  override build(): PagedAsyncValue<PostCollectionCollector> {
    hear(this.ref, collectionChangesProvider, (change) => {
      // The changes of all collections come through one provider, so the id must match before a
      // username is looked up: the same person can be in several collections.
      if (change.id !== this.id) return;
      if (change.kind === 'invited') this.putLast(change.collector);
      if (change.kind === 'collectorRemoved') this.removeItem(change.username);
      if (change.kind === 'roleChanged') {
        // Copies the collector with the new role and keeps the other fields, rather than mutating
        // the item that is already in the list.
        this.updateItem(change.username, (collector) => ({ ...collector, role: change.role }));
      }
    });
    return super.build();
  }

  protected override fetch(page: number): Promise<Result<PageWithList<PostCollectionCollector>>> {
    return this.ref.read(repositoryProvider).getCoCollectors(page, this.id);
  }
}

/** The members of a collection and the people invited to it. */
export const postCollectionCoCollectorListProvider = family((id: string) =>
  notifierProvider(() => new PostCollectionCoCollectorListStateNotifier(id), {
    name: 'postCollectionCoCollectorListProvider',
  }),
);

/**
 * Holds only the collectors on the pages fetched so far, so a person missing here may still be on
 * a later page.
 */
export const loadedCollectorsProvider = family((id: string) =>
  provider((ref) => ref.watch(postCollectionCoCollectorListProvider(id)).items, {
    name: 'loadedCollectorsProvider',
  }),
);

export function inviteCoCollector(
  ref: Ref,
  id: string,
  collector: PostCollectionCollector,
): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).inviteCoCollector(id, collector.username);
  // The request needs only the username, but the change carries the whole collector, because the
  // list appends that object as its new last item.
  return publishWhenDone(ref, request, { kind: 'invited', id, collector });
}

export function updateCoCollector(
  ref: Ref,
  id: string,
  username: string,
  role: PostCollectionCollectorRole,
): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).updateCoCollector(id, username, role);
  return publishWhenDone(ref, request, { kind: 'roleChanged', id, username, role });
}

/** Also withdraws an invitation. With the person's own name, it leaves the collection. */
export function deleteCoCollector(
  ref: Ref,
  id: string,
  username: string,
): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).deleteCoCollector(id, username);
  return publishWhenDone(ref, request, { kind: 'collectorRemoved', id, username });
}
