/*
 * Lays out a post's page: author, picture, and below them the contest, caption, likes, comments,
 * origin and related posts. Rendering happens in two steps, the picture first and the rest in a
 * deferred render. Separately, isLoaded tells when the post's details have arrived, and it holds
 * back the parts that would be wrong with data from a list. The place from which the post was
 * opened decides whether likes count as made in a contest.
 */
import { type ReactNode, useDeferredValue } from 'react';
import { CommentsPreview } from '@/features/comment/presentation/comments_preview';
import { ContestRow } from '@/features/contest/presentation/contest_row';
import { useContestOf } from '@/features/contest/presentation/use_contest_of';
import { VoteButton } from '@/features/contest/presentation/vote/vote_button';
import type { Post } from '@/features/post/domain/post';
import { FavoriteButton } from '@/features/post/presentation/favorite_button';
import { PostMasonry } from '@/features/post/presentation/lists/post_masonry';
import { PostCaptionSection } from '@/features/post/presentation/post_caption_section';
import { useLike } from '@/features/post/presentation/use_like';
import { postDetailDataProvider } from '@/features/post/state/post_detail_state';
import { relatedPostsProvider } from '@/features/post/state/related_posts';
import { AddToCollectionButton } from '@/features/post_collection/presentation/adding/add_to_collection_button';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FloatingBar } from '@/shared/presentation/layout/floating_bar';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { isContestPlace, type Place } from '@/shared/services/analytics/place';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import { AuthorRow } from './author_row';
import { DetailSection } from './detail_section';
import { MakingOf } from './making_of';
import styles from './post_detail.module.css';
import { PostPicture } from './post_picture';
import { RelatedCharactersButton } from './related_characters';

interface Props {
  readonly post: Post;
  readonly heroTag: string;
  /** The list from which the post was opened. */
  readonly place: Place;
  /** Buttons that float above the lower edge. */
  readonly foot?: ReactNode;
}

/** The whole content of a post's page, which has its own scrolling. */
export function PostDetail({ post, heroTag, place, foot }: Props) {
  const provider = postDetailDataProvider(post.pictureId);
  // Selects a boolean instead of the whole value, so what is watched here changes when the details
  // arrive and not with each later update to them.
  const isLoaded = useWatch(provider, ({ value }) => value !== undefined);
  const isContest = isContestPlace(place);
  // One like action is created here for the picture's double tap; the favorite button further down
  // gets the same isContest flag, so both treat the place alike.
  const like = useLike(post, isContest);
  // The picture's transition starts at once; the rest is rendered during it.
  const hasRest = useDeferredValue(true, false);
  return (
    <ScrollArea>
      <div className={styles.head}>{hasRest && <AuthorRow post={post} isLoaded={isLoaded} />}</div>
      <PostPicture post={post} heroTag={heroTag} onToggleLike={() => void like.toggle()}>
        {hasRest && <RelatedCharactersButton post={post} />}
      </PostPicture>
      {hasRest && (
        <BelowPicture post={post} isLoaded={isLoaded} isContest={isContest} foot={foot} />
      )}
    </ScrollArea>
  );
}

/**
 * Takes post and foot from Props, so their types can't drift apart, and receives isContest already
 * worked out instead of the place.
 */
interface BelowPictureProps extends Pick<Props, 'post' | 'foot'> {
  readonly isLoaded: boolean;
  readonly isContest: boolean;
}

/**
 * Being a component of its own matters: its hooks, such as the contest lookup, don't run until the
 * deferred render mounts it, which keeps the first render light.
 */
function BelowPicture({ post, isLoaded, isContest, foot }: BelowPictureProps) {
  const l10n = useL10n();
  const { pictureId, caption } = post;
  // Related posts depend on the test configuration; when they are off, the section and its feed
  // aren't rendered at all.
  const hasRelatedPosts = useWatch(abTestConfigProvider, (it) => it.isRelatedPostsAvailable);
  // Voting shares the floating bar with the buttons in foot, so the bar appears if either is
  // there. With neither, a plain end element takes its place at the bottom of the page.
  const { takesVotes } = useContestOf(post);
  return (
    <>
      <div className={styles.body}>
        <ContestRow post={post} />
        {caption !== '' && <PostCaptionSection caption={caption} />}
        <div className={styles.likes}>
          {isLoaded && <FavoriteButton post={post} iconSize={s(28)} isContest={isContest} />}
          <span className={styles.collect}>
            <AddToCollectionButton pictureId={pictureId} />
          </span>
        </div>
        <CommentsPreview pictureId={pictureId} />
      </div>
      <MakingOf post={post} />
      {hasRelatedPosts && (
        <DetailSection title={l10n.relativePosts}>
          <div className={styles.related}>
            <PostMasonry
              feed={relatedPostsProvider(pictureId)}
              place="relatedPosts"
              swipesThroughAll
            />
          </div>
        </DetailSection>
      )}
      {foot || takesVotes ? (
        <FloatingBar>
          {foot}
          {takesVotes && <VoteButton post={post} />}
        </FloatingBar>
      ) : (
        <div className={styles.end} />
      )}
    </>
  );
}
