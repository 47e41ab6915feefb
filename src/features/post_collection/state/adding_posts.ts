import type { Result } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { family, notifierProvider, type Ref } from '@/state';
import { postCollectionRepositoryProvider } from '../data/post_collection_repository';
import type { PostCollectionWhenAddPost } from '../domain/post_collection';
import { publishWhenDone } from './collection_bus';

class PostCollectionsWhenAddPostStateNotifier extends PagedAsyncStateNotifier<PostCollectionWhenAddPost> {
  constructor(private readonly pictureId: string) {
    super();
  }

  protected override fetch(page: number): Promise<Result<PageWithList<PostCollectionWhenAddPost>>> {
    const repository = this.ref.read(postCollectionRepositoryProvider);
    return repository.getPostCollectionListWhenAddPost(page, this.pictureId);
  }
}

/** The signed-in person's collections, each with whether it contains this post. */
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
  const request = repository.addPostsToPostCollection(id, [pictureId]);
  return publishWhenDone(ref, request, { kind: 'postAdded', id, pictureId });
}

export function removePostFromCollection(
  ref: Ref,
  id: string,
  pictureId: string,
): Promise<Result<unknown>> {
  const repository = ref.read(postCollectionRepositoryProvider);
  const request = repository.deletePostsToPostCollection(id, [pictureId]);
  return publishWhenDone(ref, request, { kind: 'postRemoved', id, pictureId });
}
