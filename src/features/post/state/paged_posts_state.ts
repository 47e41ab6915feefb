import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import type { Result } from '@/shared/domain/result';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import type { NotifierProvider } from '@/state';
import { type PostFeedRepository, postFeedRepositoryProvider } from '../data/post_feed_repository';
import type { Post } from '../domain/post';
import { hearPostChanges, onAddPostStreamProvider, onDeletePostStreamProvider } from './post_bus';

export type PostPage = Result<PageWithList<Post>>;

export type PostFeedProvider = NotifierProvider<
  PagedPostsAsyncStateNotifier,
  PagedAsyncValue<Post>
>;

/** A paged list of posts that subscribes to likes, edits, follows and blocks made anywhere. */
export abstract class PagedPostsAsyncStateNotifier extends PagedAsyncStateNotifier<Post> {
  /**
   * Whether a post that was just published goes to the top of this feed. Only feeds that define
   * this subscribe to published and deleted posts.
   */
  protected takesNewPost?(post: Post): boolean;

  override build(): PagedAsyncValue<Post> {
    const { ref } = this;
    ref.onDispose(hearPostChanges(ref, (change) => this.updateItems(change)));
    hear(ref, peopleChangesProvider, (change) => {
      if (change.kind === 'block' && change.isBlocking) {
        this.removeItems((post) => post.userName === change.username);
      }
    });
    if (this.takesNewPost !== undefined) {
      hear(ref, onAddPostStreamProvider, (post) => this.#offer(post));
      hear(ref, onDeletePostStreamProvider, (id) => this.removeItem(id));
    }
    return super.build();
  }

  protected get feeds(): PostFeedRepository {
    return this.ref.read(postFeedRepositoryProvider);
  }

  #offer(post: Post): void {
    if (this.takesNewPost?.(post)) this.putFirst(post);
  }
}
