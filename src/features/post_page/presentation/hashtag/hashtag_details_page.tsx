/*
 * Lays out a hashtag's page: a head, two tabs with the top and the recent posts, and a footer
 * button for joining. The tabs object ties the tab bar, the pages and the refresh together, so all
 * three follow the same index. Both feeds are looked up by the hashtag's name, and the grids get
 * the providers and not the loaded posts.
 */
import { NoPosts } from '@/features/post/presentation/lists/no_posts';
import { PostGrid } from '@/features/post/presentation/lists/post_grid';
import {
  hashtagLatestPostsProvider,
  hashtagTrendPostsProvider,
} from '@/features/post/state/hashtag_posts';
import { useBuildContext } from '@/router';
import type { HashtagDetailsRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef, useWatch } from '@/state/react';
import styles from './hashtag_details_page.module.css';
import { HashtagHead } from './hashtag_head';
import { showJoinHashTagBottomSheet } from './join_hashtag_bottom_sheet';

/** The posts with a hashtag, and a button to make another one. */
export function HashtagDetailsPage({ hashtagName }: HashtagDetailsRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  // HashtagHead watches this same provider for its thumbnail, so a refresh of the first tab can
  // change the picture in the head too.
  const trend = hashtagTrendPostsProvider(hashtagName);
  const latest = hashtagLatestPostsProvider(hashtagName);
  // Starts loading before its tab is first shown.
  useWatch(latest, () => undefined);

  // Shared by the head's button and the footer's, so both open the same sheet.
  const join = () => showJoinHashTagBottomSheet(context, ref, hashtagName);
  const empty = <NoPosts message={l10n.noPostWithThisHashTag} />;
  // Index 0 stands for the top posts, so the labels and the grids below must keep the same order.
  // With index 1, a refresh reloads only the recent posts.
  return (
    <>
      <AppPage
        head={<AppBar title={`#${hashtagName}`} />}
        className={styles.page}
        onRefresh={() => ref.notifier(tabs.index === 0 ? trend : latest).refresh()}
      >
        <HashtagHead hashtagName={hashtagName} onJoin={join} />
        <AppTabBar tabs={tabs} label={l10n.posts}>
          {l10n.top}
          {l10n.recent}
        </AppTabBar>
        <AppTabPages tabs={tabs}>
          <PostGrid feed={trend} place="hashtagDetailTrend" empty={empty} swipesThroughAll />
          <PostGrid feed={latest} place="hashtagDetailLatest" empty={empty} swipesThroughAll />
        </AppTabPages>
      </AppPage>
      <footer className={styles.join}>
        <AppElevatedButton
          text={l10n.buttonJoinHashTag(hashtagName)}
          width="100%"
          onPressed={join}
        />
      </footer>
    </>
  );
}
