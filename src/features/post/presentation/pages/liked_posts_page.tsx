/*
 * Puts the feed of liked posts into a PostGrid below an app bar. The page keeps no state: paging,
 * the empty view and swiping come from PostGrid, the collection's id passes through unchanged, and
 * a refresh invalidates the provider that the grid watches.
 */
import type { LikedPostsRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { useProviderRef } from '@/state/react';
import { likedPostsProvider } from '../../state/liked_posts';
import { PostGrid } from '../lists/post_grid';
import styles from './grid_page.module.css';

/** With a collection's id, posts opened from here can be added to that collection. */
export function LikedPostsPage({ postCollectionId }: LikedPostsRouteArgs) {
  const l10n = useL10n();
  const ref = useProviderRef();
  return (
    <AppPage
      head={<AppBar title={l10n.likedPosts} />}
      className={styles.page}
      onRefresh={() => ref.invalidate(likedPostsProvider)}
    >
      <PostGrid feed={likedPostsProvider} place="likedPosts" postCollectionId={postCollectionId} />
    </AppPage>
  );
}
