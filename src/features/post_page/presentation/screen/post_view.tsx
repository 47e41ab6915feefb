import { memo } from 'react';
import { copyWithBasicData, type Post } from '@/features/post/domain/post';
import { isNsfw } from '@/features/post/domain/sensitive_code';
import { useVeil } from '@/features/post/presentation/tiles/use_veil';
import { onDeletePostStreamProvider } from '@/features/post/state/post_bus';
import { postDetailDataProvider } from '@/features/post/state/post_detail_state';
import { AddPickedPostButton } from '@/features/post_collection/presentation/adding/add_picked_post_button';
import { usePageIsVisible } from '@/router';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isNotFound } from '@/shared/network/network_exception';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { isContestPlace, type Place } from '@/shared/services/analytics/place';
import { useProviderRef, useWatch } from '@/state/react';
import { PostDetail } from '../detail/post_detail';
import styles from './post_view.module.css';
import { RemovalNotice } from './removal_notice';
import { VeiledPost } from './veiled_post';

interface Props {
  /** The list's copy of the post, shown until the post itself is loaded. */
  readonly listed: Post;
  readonly heroTag: string;
  readonly place: Place;
  /** The user swiped here and didn't open this post: a veiled tile then means a veiled page. */
  readonly isReachedBySwipe: boolean;
  /** The collection for which the user is picking posts. */
  readonly postCollectionId?: string | undefined;
}

/** One page of the viewer. */
export const PostView = memo((props: Props) => {
  const { listed, heroTag, place, isReachedBySwipe, postCollectionId } = props;
  const l10n = useL10n();
  const ref = useProviderRef();
  const provider = postDetailDataProvider(listed.pictureId);
  const detail = useWatch(provider);
  const veil = useVeil(listed, place);
  const isVisible = usePageIsVisible();
  useStream(onDeletePostStreamProvider, (pictureId) => {
    // The screen that deletes a post closes itself; this updates a page that is open in another
    // tab.
    if (pictureId === listed.pictureId && !isVisible) ref.invalidate(provider);
  });

  if (isNsfw(listed.sensitiveCode)) return <RemovalNotice pictureId={listed.pictureId} />;
  if (isReachedBySwipe && veil.filterState === 'hide') {
    return <VeiledPost onShow={veil.toggleVeil} />;
  }
  if (detail.kind === 'error' && isNotFound(detail.error)) {
    return (
      <div className={styles.failure}>
        <AppErrorContent title={l10n.deletedPost} />
      </div>
    );
  }
  if (detail.kind === 'error' && detail.value === undefined) {
    return (
      <div className={styles.failure}>
        <AppErrorReloadWidget onReload={() => ref.invalidate(provider)} />
      </div>
    );
  }
  const post = detail.value === undefined ? listed : merge(detail.value, listed, place);
  const foot = postCollectionId !== undefined && place === 'likedPosts' && (
    <AddPickedPostButton postCollectionId={postCollectionId} pictureId={post.pictureId} />
  );
  return <PostDetail post={post} heroTag={heroTag} place={place} foot={foot} />;
});

/** Entries in a ranking may lack their contest's id; the loaded post has it. */
function merge(loaded: Post, listed: Post, place: Place): Post {
  const post = copyWithBasicData(loaded, listed);
  return isContestPlace(place) ? { ...post, contestId: loaded.contestId } : post;
}
