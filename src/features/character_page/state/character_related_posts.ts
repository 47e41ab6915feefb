/*
 * Loads the posts in which a character appears, page by page, and keeps those that the user may
 * see. The base class asks fetch for a page, which sends the request for the query and filters the
 * answer. The family takes the query, and each notifier keeps the one it was made with.
 */
import type { Post } from '@/features/post/domain/post';
import {
  PagedPostsAsyncStateNotifier,
  type PostPage,
} from '@/features/post/state/paged_posts_state';
import { success } from '@/shared/domain/result';
import { family, notifierProvider } from '@/state';
import {
  type CharacterPosts,
  requestCharacterRelatedPosts,
} from '../data/character_related_posts_request';

class CharacterRelatedPostsStateNotifier extends PagedPostsAsyncStateNotifier {
  constructor(private readonly query: CharacterPosts) {
    super();
  }

  /** A new post doesn't say who is in it. Defined so that deleted posts are removed. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    const answer = await requestCharacterRelatedPosts(this.ref, this.query, page);
    // A failure is passed on unchanged for the base class to handle.
    if (!answer.ok) return answer;
    // The filter can leave fewer posts than the service sent, even none, so hasNextPage is taken
    // from the answer and not judged by the number of items.
    const { posts, hasNextPage } = answer.value;
    return success({ items: posts.filter(isShowable), hasNextPage });
  }
}

/** The posts with a character, for its card. */
export const characterRelatedPostsProvider = family((query: CharacterPosts) =>
  notifierProvider(() => new CharacterRelatedPostsStateNotifier(query), {
    name: 'characterRelatedPostsProvider',
  }),
);

/**
 * 'shadowBan' posts are shown to their author alone. Any other code than these two hides a post,
 * even from its author.
 */
function isShowable({ sensitiveCode, isMe }: Post): boolean {
  return sensitiveCode === 'normal' || (isMe && sensitiveCode === 'shadowBan');
}
