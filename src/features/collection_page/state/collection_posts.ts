/*
 * Holds the paged list of posts in one collection. The paging comes from the base class, and this
 * one supplies the request for a page. It also listens for collection changes and starts over when
 * a post is added to or removed from its collection, since either can shift the posts between
 * pages.
 */
import type { Post } from '@/features/post/domain/post';
import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import { collectionChangesProvider } from '@/features/post_collection/state/collection_bus';
import { hear } from '@/shared/model/hear';
import type { PagedAsyncValue } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import { requestCollectionPosts } from '../data/collection_posts_request';

class PostCollectionPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly id: string) {
    super();
  }

  override build(): PagedAsyncValue<Post> {
    hear(this.ref, collectionChangesProvider, ({ kind, id }) => {
      // Events about other collections and other kinds of change, such as 'deleted', leave the
      // list alone.
      if (id === this.id && (kind === 'postAdded' || kind === 'postRemoved')) {
        this.ref.invalidateSelf();
      }
    });
    return super.build();
  }

  protected override fetch(page: number): Promise<PostPage> {
    return requestCollectionPosts(this.ref, page, this.id);
  }
}

/**
 * Each id has its own notifier, so the pages of two collections never mix.
 */
export const postCollectionPostsProvider = family((id: string) =>
  notifierProvider(() => new PostCollectionPostsStateNotifier(id), {
    name: 'postCollectionPostsProvider',
  }),
);
