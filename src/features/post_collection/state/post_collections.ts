/*
 * Keeps the paged lists of collections and the details of single ones, and creates, edits and
 * deletes collections. Writes end in a published change, which the list and detail notifiers hear
 * and follow, each in its own way: they edit what they hold where the change says enough, and
 * invalidate themselves where it doesn't. Creation and editing take extra care with requests:
 * creation goes through makeOnce with a way to find a collection that was already made, and edits
 * go through editsInFlightProvider under a key for each collection.
 */
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { editsInFlightProvider } from '@/shared/network/edits_in_flight';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { asyncNotifierProvider, family, notifierProvider, type Ref } from '@/state';
import { postCollectionRepositoryProvider } from '../data/post_collection_repository';
import { canAddPosts } from '../domain/collector_role';
import type { CollectionTexts, PostCollection } from '../domain/post_collection';
import {
  type CollectionChange,
  collectionChangesProvider,
  publishCollectionChange,
  publishWhenDone,
} from './collection_bus';

class PostCollectionsStateNotifier extends PagedAsyncStateNotifier<PostCollection> {
  constructor(private readonly username: string | undefined) {
    super();
  }

  override build(): PagedAsyncValue<PostCollection> {
    hear(this.ref, collectionChangesProvider, (change) => this.#follow(change));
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
        // A new collection belongs to the signed-in person, whose list is the one without a
        // username. Lists opened by name are left alone, even if the name is that person's own.
        if (this.username === undefined) this.putFirst(change.collection);
        break;
      case 'edited':
        // The change carries just the texts, so they are spread over the old item; its id, role
        // and other fields stay.
        this.updateItem(change.id, (collection) => ({ ...collection, ...change.texts }));
        break;
      case 'deleted':
        this.removeItem(change.id);
        break;
      case 'collectorRemoved':
        // Only the signed-in person's own removal can take a collection out of what they see, so
        // removing somebody else causes no reload. The name is read when the change arrives, not
        // when the list is built.
        if (change.username === ref.read(myProfileNotifierProvider).username) ref.invalidateSelf();
        break;
      case 'postAdded':
      case 'postRemoved':
      case 'accepted':
      case 'joinedByLink':
        // These changes don't carry the collection itself, so the list can't be patched and is
        // fetched again.
        ref.invalidateSelf();
        break;
      // Listed without an effect so that the switch names each kind it knowingly ignores.
      case 'invited':
      case 'declined':
      case 'roleChanged':
        break;
    }
  }
}

/** The collections to which somebody belongs. Without a name, the signed-in person's. */
export const postCollectionsProvider = family((username: string | undefined) =>
  notifierProvider(() => new PostCollectionsStateNotifier(username), {
    name: 'postCollectionsProvider',
  }),
);

class PostCollectionDetail extends FetchedNotifier<PostCollection> {
  constructor(private readonly id: string) {
    super();
  }

  override build(): Promise<PostCollection> {
    hear(this.ref, collectionChangesProvider, (change) => {
      if (change.id === this.id) this.#follow(change);
    });
    return super.build();
  }

  protected override fetch(): Promise<Result<PostCollection>> {
    return this.ref.read(postCollectionRepositoryProvider).getPostCollectionDetails(this.id);
  }

  /** Shows at once what is known, and refetches for what isn't, like the counts. */
  #follow(change: CollectionChange): void {
    switch (change.kind) {
      case 'created':
      case 'invited':
      case 'declined':
      // No refetch here: the collection is gone, and asking for its details again could only fail.
      case 'deleted':
        return;
      case 'edited':
        this.change((collection) => ({ ...collection, ...change.texts }));
        // Returns instead of breaking, because the new texts are fully known and the refetch below
        // the switch isn't needed.
        return;
      case 'accepted':
      case 'joinedByLink':
        // The new role is filled in first, and the break then leads to the refetch, which brings
        // the values that the change doesn't carry.
        this.change(joined);
        break;
      case 'collectorRemoved':
      case 'roleChanged':
      case 'postAdded':
      case 'postRemoved':
        break;
    }
    this.ref.invalidateSelf();
  }
}

/** Whoever joins is a curator, unless they already took part. */
function joined(collection: PostCollection): PostCollection {
  return canAddPosts(collection.myRole) ? collection : { ...collection, myRole: 'curator' };
}

export const postCollectionDetailProvider = family((id: string) =>
  asyncNotifierProvider(() => new PostCollectionDetail(id), {
    name: 'postCollectionDetailProvider',
  }),
);

/** Also invites the people with these names. */
export async function createPostCollection(
  ref: Ref,
  texts: CollectionTexts,
  usernames: readonly string[],
): Promise<Result<PostCollection>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  const newest = () => repository.getPostCollectionList(1, undefined);
  // The key is built from the texts and the names, so a repeated attempt with the same input has
  // the same key, while another caption or another order of names gives a different one.
  const created = await makeOnce<PostCollection, readonly string[]>(ref, {
    key: `collection ${JSON.stringify([texts, usernames])}`,
    // Records the ids on the first page before anything is sent. Without them, an older collection
    // with the same name and caption could be mistaken for the new one.
    before: async () =>
      valueOrThrow(await newest()).items.map(({ postCollectionId }) => postCollectionId),
    send: () => repository.createPostCollection(texts, usernames),
    async find(known) {
      const { items } = valueOrThrow(await newest());
      // A match must be absent from the known ids and have both texts. If ids 7 and 8 were known
      // and the page now holds 9, 8 and 7, only 9 can match.
      const made = items.find(
        ({ postCollectionId, name, caption }) =>
          !known.includes(postCollectionId) && name === texts.name && caption === texts.caption,
      );
      // Gives undefined when nothing matches, and otherwise wraps the collection in the same
      // Result shape that send yields.
      return made && success(made);
    },
  });
  whenMade(created, (collection) =>
    publishCollectionChange(ref, { kind: 'created', id: collection.postCollectionId, collection }),
  );
  return created;
}

/** What a collection's form starts with. */
export function collectionToEdit(ref: Ref, saved: PostCollection): PostCollection {
  // Lays the edit kept under this collection's key over the saved values, so the form can start
  // from texts that were submitted but aren't in the saved collection yet.
  return ref.read(editsInFlightProvider).appliedTo(editKey(saved.postCollectionId), saved);
}

export function updatePostCollection(
  ref: Ref,
  id: string,
  texts: CollectionTexts,
): Promise<Result<unknown>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  // Passed on as a function, so nothing is sent here; the save call decides when the request
  // starts.
  const send = () => repository.updatePostCollection(id, texts);
  const request = ref.read(editsInFlightProvider).save(editKey(id), texts, send);
  return publishWhenDone(ref, request, { kind: 'edited', id, texts });
}

/**
 * Saving and reading an edit must use the same key, or the form wouldn't find the texts that were
 * submitted for the collection.
 */
function editKey(id: string): string {
  return `collection ${id}`;
}

export function deletePostCollection(ref: Ref, id: string): Promise<Result<unknown>> {
  const request = ref.read(postCollectionRepositoryProvider).deletePostCollection(id);
  return publishWhenDone(ref, request, { kind: 'deleted', id });
}
