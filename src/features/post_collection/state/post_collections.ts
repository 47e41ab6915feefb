import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { orReadAgain } from '@/shared/network/or_read_again';
import { asyncProvider, family, notifierProvider, type Ref } from '@/state';
import { postCollectionRepositoryProvider } from '../data/post_collection_repository';
import type { CollectionTexts, PostCollection } from '../domain/post_collection';
import {
  type CollectionChange,
  hearCollectionChanges,
  publishCollectionChange,
  publishWhenDone,
} from './collection_bus';

class PostCollectionsStateNotifier extends PagedAsyncStateNotifier<PostCollection> {
  constructor(private readonly username: string | undefined) {
    super();
  }

  override build(): PagedAsyncValue<PostCollection> {
    hearCollectionChanges(this.ref, (change) => this.#follow(change));
    return super.build();
  }

  protected override fetch(page: number): Promise<Result<PageWithList<PostCollection>>> {
    const repository = this.ref.read(postCollectionRepositoryProvider);
    return repository.getPostCollectionList(page, this.username);
  }

  #follow(change: CollectionChange): void {
    const { ref } = this;
    switch (change.kind) {
      case 'created':
        if (this.username === undefined) this.putFirst(change.collection);
        break;
      case 'edited':
        this.updateItem(change.id, (collection) => ({ ...collection, ...change.texts }));
        break;
      case 'deleted':
        this.removeItem(change.id);
        break;
      case 'collectorRemoved':
        if (change.username === ref.read(myProfileNotifierProvider).username) ref.invalidateSelf();
        break;
      case 'postsChanged':
      case 'accepted':
      case 'joinedByLink':
      case 'uncertain':
        ref.invalidateSelf();
    }
  }
}

/** The collections to which somebody belongs. Without a name, the signed-in person's. */
export const postCollectionsProvider = family((username: string | undefined) =>
  notifierProvider(() => new PostCollectionsStateNotifier(username), {
    name: 'postCollectionsProvider',
  }),
);

/** No refetch after these: the details are the same, or the collection is gone. */
const withoutNewDetails: readonly CollectionChange['kind'][] = ['invited', 'declined', 'deleted'];

export const postCollectionDetailProvider = family((id: string) =>
  asyncProvider(
    async (ref) => {
      hearCollectionChanges(ref, (change) => {
        if (change.id === id && !withoutNewDetails.includes(change.kind)) ref.invalidateSelf();
      });
      const repository = ref.read(postCollectionRepositoryProvider);
      return valueOrThrow(await repository.getPostCollectionDetails(id));
    },
    { name: 'postCollectionDetailProvider' },
  ),
);

/** Also invites the people with these names. */
export async function createPostCollection(
  ref: Ref,
  texts: CollectionTexts,
  usernames: readonly string[],
): Promise<Result<PostCollection>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  const request = repository.createPostCollection(texts, usernames);
  const created = await orReadAgain(request, async () => {
    const own = await repository.getPostCollectionList(1, undefined);
    const newest = own.ok ? own.value.items[0] : undefined;
    if (newest?.name !== texts.name || newest.caption !== texts.caption) return undefined;
    return newest.pictureCount === 0 ? success(newest) : undefined;
  });
  if (created.ok) {
    const collection = created.value;
    publishCollectionChange(ref, { kind: 'created', id: collection.postCollectionId, collection });
  }
  return created;
}

export function updatePostCollection(
  ref: Ref,
  id: string,
  texts: CollectionTexts,
): Promise<Result<unknown>> {
  const request = ref.read(postCollectionRepositoryProvider).updatePostCollection(id, texts);
  return publishWhenDone(ref, request, { kind: 'edited', id, texts });
}

export function deletePostCollection(ref: Ref, id: string): Promise<Result<unknown>> {
  const request = ref.read(postCollectionRepositoryProvider).deletePostCollection(id);
  return publishWhenDone(ref, request, { kind: 'deleted', id });
}
