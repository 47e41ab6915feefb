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

  /** A post doesn't say who is in it. That the feed is asked at all lets it hear of deletions. */
  protected override takesNewPost(): boolean {
    return false;
  }

  protected override async fetch(page: number): Promise<PostPage> {
    const answer = await requestCharacterRelatedPosts(this.ref, this.query, page);
    if (!answer.ok) return answer;
    const { posts, hasNextPage } = answer.value;
    const items = posts.filter(isShowable);
    return success({ items, hasNextPage, nextPage: page + 1, totalCount: posts.length });
  }
}

/** The posts with a character that its card shows. */
export const characterRelatedPostsProvider = family((query: CharacterPosts) =>
  notifierProvider(() => new CharacterRelatedPostsStateNotifier(query), {
    name: 'characterRelatedPostsProvider',
  }),
);

function isShowable({ sensitiveCode, isMe }: Post): boolean {
  return sensitiveCode === 'normal' || (isMe && sensitiveCode === 'shadowBan');
}
