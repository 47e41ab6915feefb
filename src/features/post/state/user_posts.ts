/*
 * Pages through one person's posts and keeps them in profile order. An update to a post passes
 * through two listeners in turn: the base class first writes the new values into the items, then
 * this notifier sorts them again. A post just published joins the list if its user name matches.
 */
import { hear } from '@/shared/model/hear';
import { type PagedAsyncValue, plainPage } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import { inProfileOrder } from '../domain/feed_rules';
import type { Post } from '../domain/post';
import { PagedPostsAsyncStateNotifier, type PostPage } from './paged_posts_state';
import { onUpdatePostStreamProvider } from './post_bus';

class UserPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly username: string) {
    super();
  }

  override build(): PagedAsyncValue<Post> {
    const first = super.build();
    // Subscribed after the update itself, so that a pin moves its post at once.
    hear(this.ref, onUpdatePostStreamProvider, () => {
      // Only the items are replaced, so the fetch status and the paging position stay as they
      // were.
      this.state = { ...this.state, items: this.inOrder(this.state.items) };
    });
    return first;
  }

  protected override takesNewPost({ userName }: Post): boolean {
    return userName === this.username;
  }

  protected override inOrder(items: readonly Post[]): readonly Post[] {
    return inProfileOrder(items);
  }

  protected override async fetch(page: number): Promise<PostPage> {
    return plainPage(await this.feeds.getUserPostsV2(page, this.username));
  }
}

/** Somebody's posts by their user name, the pinned ones first. */
export const userPostsProvider = family((username: string) =>
  notifierProvider(() => new UserPostsStateNotifier(username), { name: 'userPostsProvider' }),
);
