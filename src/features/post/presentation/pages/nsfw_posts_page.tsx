/*
 * Lists the posts of nsfwPostsProvider in a grid where a long press replaces the usual menu. It
 * calls usePostFeed itself instead of using PostGrid, because its tiles need a wrapper that
 * handles the press. The press asks the repository to lift the ban and leaves the outcome to
 * appAsyncAction.
 */
import { useBuildContext } from '@/router';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { PagedGrid } from '@/shared/presentation/lists/paged_grid';
import { useProviderRef } from '@/state/react';
import { postRepositoryProvider } from '../../data/post_repository';
import type { Post } from '../../domain/post';
import { nsfwPostsProvider } from '../../state/nsfw_posts';
import { NoPosts } from '../lists/no_posts';
import { usePostFeed } from '../lists/use_post_feed';
import { PictureItem } from '../tiles/picture_item';
import styles from './grid_page.module.css';

/** For the staff; its texts are always Japanese. A long press lifts a post's ban. */
export function NsfwPostsPage() {
  const ref = useProviderRef();
  const { posts, isEmpty, fetchNextPage } = usePostFeed({
    feed: nsfwPostsProvider,
    place: 'nsfwScreen',
  });
  return (
    <AppPage
      head={<AppBar title="Nsfw画像" />}
      className={styles.page}
      onRefresh={() => ref.invalidate(nsfwPostsProvider)}
    >
      {isEmpty && <NoPosts />}
      <PagedGrid value={posts} onFetchNextPage={fetchNextPage} renderItem={renderTile} />
    </AppPage>
  );
}

/**
 * Kept outside the page, as it needs nothing from it: BannedPost gets its context and ref from
 * hooks.
 */
const renderTile = (post: Post) => <BannedPost post={post} />;

function BannedPost({ post }: { readonly post: Post }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const press = useLongPress(() => {
    // The request is already running when appAsyncAction receives it; that call gets the promise,
    // not a function to start it.
    const request = ref.read(postRepositoryProvider).cancelBanNsfwPost(post.pictureId);
    const successMessage = 'NSFWを解除しました';
    void appAsyncAction(context, ref, request, { successMessage });
  });
  // PictureItem leaves out its press-and-hold menu for this place, so the long press has a single
  // meaning here.
  return (
    <div {...press}>
      <PictureItem post={post} place="nsfwScreen" />
    </div>
  );
}
