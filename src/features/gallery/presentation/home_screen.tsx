/*
 * Lays out the Home page: a header above either three tabbed feeds or, when the config turns the
 * tabs off, the recommended feed alone. One shared `scroller` ref ties the parts together: the
 * header gets it, the feed of the selected tab fills it, and two streams scroll whatever it refers
 * to back to the top. The selected index therefore decides both which page shows and which feed
 * these streams act on.
 */
import { flushSync } from 'react-dom';
import { AppHeader } from '@/features/header/presentation/app_header';
import { newArrivedPostsProvider, timelinePostsProvider } from '@/features/post/state/home_feeds';
import { selectedHomeActiveTabStreamControllerProvider } from '@/features/posting/state/after_post';
import { SearchButton } from '@/features/search/presentation/search_button';
import { useBuildContext } from '@/router';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { GalleryTab } from '@/shared/presentation/navigation/gallery_tab';
import {
  scrollProvider,
  selectedActiveTabStreamProvider,
} from '@/shared/presentation/navigation/tab_state';
import { useWatch } from '@/state/react';
import { FollowingFeed } from './following_feed';
import { HomeFeed } from './home_feed';
import styles from './home_screen.module.css';

/**
 * The order must match the pages inside `AppTabPages`: `isShown`, `scrollerOf` and
 * `tabs.select(0)` address them by position, 0 to 2. Each entry is also a key of the localized
 * texts.
 */
const labels = ['forYou', 'following', 'newArrivals'] as const;

/** The Home tab: recommended posts, those of followees, and new ones. */
export function HomeScreen() {
  const l10n = useL10n();
  const tabs = useAppTabs();
  const context = useBuildContext();
  const scroller = useWatch(scrollProvider);
  const hasTabs = useWatch(abTestConfigProvider, (config) => config.openSensitiveFeature);
  useStream(selectedActiveTabStreamProvider, (name) => {
    // If the tap closes a post, the feed keeps its scroll position.
    const isOnTop = context.router.top?.context === context;
    if (name === 'HomeRouterRoute' && isOnTop) scrollToTop(scroller.current);
  });
  useStream(selectedHomeActiveTabStreamControllerProvider, () => {
    // Synchronous, as `scroller` only refers to that feed once it is rendered.
    flushSync(() => tabs.select(0));
    scrollToTop(scroller.current);
  });

  // Only the selected page receives the shared ref. With index 1, the following feed gets
  // `scroller` and the other two get undefined; otherwise several mounted feeds would compete for
  // one ref, and a scroll to the top could move a hidden one.
  const scrollerOf = (index: number) => (index === tabs.index ? scroller : undefined);
  const forYou = (
    <HomeFeed ref={scrollerOf(0)} feed={timelinePostsProvider} place="recommendedTimeline" />
  );
  return (
    <div className={styles.screen}>
      <AppHeader title="Velmora" scroller={scroller} action={<SearchButton />} shouldFetchLevel />
      <main className={styles.main}>
        {hasTabs ? (
          <>
            <AppTabBar tabs={tabs} label={l10n.posts} hasChips>
              {labels.map((label) => (
                <GalleryTab key={label} label={l10n[label]} />
              ))}
            </AppTabBar>
            <AppTabPages tabs={tabs}>
              {forYou}
              <FollowingFeed ref={scrollerOf(1)} isShown={tabs.index === 1} />
              <HomeFeed
                ref={scrollerOf(2)}
                feed={newArrivedPostsProvider}
                place="newArrivedTimeline"
              />
            </AppTabPages>
          </>
        ) : (
          forYou
        )}
      </main>
    </div>
  );
}
