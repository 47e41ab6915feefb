/*
 * Keeps the paged posts of one collection and the paged list of collections offered for a given
 * post, and adds a post to a collection or removes it. The two functions start the repository
 * request, then pass its promise with a postsChanged change to publishWhenDone. The notifier for a
 * collection's posts hears such changes and invalidates itself, so its pages are fetched again
 * instead of being edited in place.
 */
import type { Post } from '@/features/post/domain/post';
import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import type { Result } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { family, notifierProvider, type Ref } from '@/state';
import { postCollectionRepositoryProvider } from '../data/post_collection_repository';
import type { PostCollectionWhenAddPost } from '../domain/post_collection';
import { hearCollectionChanges, publishWhenDone } from './collection_bus';

class PostCollectionPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly id: string) {
    super();
  }

  override build(): PagedAsyncValue<Post> {
    hearCollectionChanges(this.ref, ({ kind, id }) => {
      // Changes of other collections arrive here too; without this check, each of them would
      // reload these posts.
      if (id !== this.id) return;
      // An uncertain change also reloads, since the posts held here may no longer match the
      // service.
      if (kind === 'postsChanged' || kind === 'uncertain') this.ref.invalidateSelf();
    });
    return super.build();
  }

  protected override fetch(page: number): Promise<PostPage> {
    return this.ref.read(postCollectionRepositoryProvider).getPostCollectionPosts(page, this.id);
  }
}

export const postCollectionPostsProvider = family((id: string) =>
  notifierProvider(() => new PostCollectionPostsStateNotifier(id), {
    name: 'postCollectionPostsProvider',
  }),
);

class PostCollectionsWhenAddPostStateNotifier extends PagedAsyncStateNotifier<PostCollectionWhenAddPost> {
  constructor(private readonly pictureId: string) {
    super();
  }

  protected override fetch(page: number): Promise<Result<PageWithList<PostCollectionWhenAddPost>>> {
    const repository = this.ref.read(postCollectionRepositoryProvider);
    return repository.getPostCollectionListWhenAddPost(page, this.pictureId);
  }
}

/** The signed-in person's collections, each saying whether it holds this post. */
export const postCollectionsWhenAddPostProvider = family((pictureId: string) =>
  notifierProvider(() => new PostCollectionsWhenAddPostStateNotifier(pictureId), {
    name: 'postCollectionsWhenAddPostProvider',
  }),
);

export function addPostToCollection(
  ref: Ref,
  id: string,
  pictureId: string,
): Promise<Result<unknown>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  // The repository takes a list of picture ids, so the single id is wrapped in an array. The
  // request has already started when publishWhenDone receives it.
  const request = repository.addPostsToPostCollection(id, [pictureId]);
  return publishWhenDone(ref, request, { kind: 'postsChanged', id });
}

export function removePostFromCollection(
  ref: Ref,
  id: string,
  pictureId: string,
): Promise<Result<unknown>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  const request = repository.deletePostsToPostCollection(id, [pictureId]);
  return publishWhenDone(ref, request, { kind: 'postsChanged', id });
}
