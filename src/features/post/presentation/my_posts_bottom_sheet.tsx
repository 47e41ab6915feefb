/*
 * Shows a sheet with the person's own posts and hands the tapped one to the caller. The grid draws
 * on the same userPostsProvider feed that is used for a profile, so refreshing or paging here
 * changes that shared feed. A tap closes the sheet with the post, which settles the promise
 * returned at the start.
 */
import { useMemo } from 'react';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { type BuildContext, useBuildContext } from '@/router';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AppRefreshIndicator } from '@/shared/presentation/lists/app_refresh_indicator';
import { PagedGrid } from '@/shared/presentation/lists/paged_grid';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { useProviderRef, useWatch } from '@/state/react';
import type { Post } from '../domain/post';
import { isNsfw } from '../domain/sensitive_code';
import { userPostsProvider } from '../state/user_posts';
import { NoPosts } from './lists/no_posts';
import styles from './my_posts_bottom_sheet.module.css';
import { SimplePictureItem } from './tiles/picture_item';
import { TilePress } from './tiles/tile_press';

/** Lets the person pick one of their posts. Resolves to undefined when the sheet is dismissed. */
export function showMyPostsBottomSheet(
  context: BuildContext,
  title: string,
): Promise<Post | undefined> {
  const options = { label: title, hasHandle: true, className: styles.sheet };
  // The closed promise carries the value given to sheet.close in Tile.
  return showAppBottomSheet<Post>(context, () => <MyPosts title={title} />, options).closed;
}

function MyPosts({ title }: { readonly title: string }) {
  const ref = useProviderRef();
  // The selector narrows the watch to the username, so other changes to the profile don't render
  // the sheet again. A new username selects another feed.
  const feed = userPostsProvider(useWatch(myProfileNotifierProvider, (me) => me.username));
  const posts = useWatch(feed);
  // Hides removed posts from the picker without touching the feed: of 30 loaded posts with 2
  // removed, the grid gets 28. The spread below keeps the feed's own paging state beside the
  // shorter list.
  const items = useMemo(() => posts.items.filter((post) => !isNsfw(post.sensitiveCode)), [posts]);
  return (
    <>
      <h2 className={styles.title}>{title}</h2>
      <AppRefreshIndicator onRefresh={() => ref.notifier(feed).refresh()}>
        <ScrollArea>
          {isItemEmpty(posts) ? (
            <NoPosts />
          ) : (
            <PagedGrid
              value={{ ...posts, items }}
              onFetchNextPage={() => ref.notifier(feed).fetchNextPage()}
              renderItem={renderTile}
            />
          )}
        </ScrollArea>
      </AppRefreshIndicator>
    </>
  );
}

/**
 * Defined outside the component, so the grid gets the same function on each render.
 */
const renderTile = (post: Post) => <Tile post={post} />;

function Tile({ post }: { readonly post: Post }) {
  // Below the sheet this is the sheet's own context, which is why close can return the post.
  const sheet = useBuildContext();
  return (
    <TilePress label={post.caption || sheet.l10n.illustration} onTap={() => sheet.close(post)}>
      <SimplePictureItem post={post} isSelected={false} />
    </TilePress>
  );
}
