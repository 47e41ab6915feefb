/*
 * Loads one theme by id and shows its header above two feeds of posts, with a button for creating
 * a picture from it. Until the theme has arrived, a spinner or an error with a reload button takes
 * the place of the content. The selected tab links the parts: it decides which feed is visible and
 * which one a pull to refresh reloads.
 */
import { useRef } from 'react';
import { AppHeader } from '@/features/header/presentation/app_header';
import { PostGrid } from '@/features/post/presentation/lists/post_grid';
import {
  latestThemePostsProvider,
  trendThemePostsProvider,
} from '@/features/post/state/theme_posts';
import { useBuildContext } from '@/router';
import type { ThemeDetailRouteArgs } from '@/router/routes';
import { useNewAttempt } from '@/shared/hooks/use_new_attempt';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppErrorContent } from '@/shared/presentation/errors/app_error_content';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { FloatingBar } from '@/shared/presentation/layout/floating_bar';
import { AppTabBar } from '@/shared/presentation/lists/app_tab_bar';
import { AppTabPages } from '@/shared/presentation/lists/app_tab_pages';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { useProviderRef, useWatch } from '@/state/react';
import { genThemeProvider } from '../../state/gen_theme';
import { toThemeGeneratePage } from '../open_theme';
import { useDetailTutorial } from '../tutorial/use_detail_tutorial';
import styles from './theme_detail_screen.module.css';
import { ThemeHead } from './theme_head';

/** A theme, and the posts made with it. */
export function ThemeDetailScreen({ themeId }: ThemeDetailRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const tabs = useAppTabs();
  // The same provider is watched, given to `useNewAttempt` and invalidated by the reload button,
  // so all three act on this theme's request.
  const provider = genThemeProvider(themeId);
  const theme = useWatch(provider);
  useNewAttempt(provider);
  const tryButton = useRef<HTMLDivElement>(null);
  // Hooks must run in the same order on every render, so this call stays above the early return.
  // While the theme is loading, `tryButton.current` is still null because `ThemeHead` isn't
  // mounted yet.
  useDetailTutorial(themeId, theme, tryButton);

  const head = <AppHeader hasBackButton />;
  // Covers both loading and failure. Below this block `theme.value` is known to exist.
  if (theme.kind !== 'data') {
    return (
      <AppPage head={head} className={styles.waiting}>
        {theme.kind === 'loading' ? (
          <AppCircularProgressIndicator />
        ) : (
          <AppErrorContent.connectionError onReload={() => ref.invalidate(provider)} />
        )}
      </AppPage>
    );
  }
  const trend = trendThemePostsProvider(themeId);
  const latest = latestThemePostsProvider(themeId);
  // Index 0 refreshes `trend` and any other index `latest`, so the tabs and the `PostGrid` pages
  // must stay in this order. Refreshing reloads the posts only, not the theme with its counts.
  return (
    <AppPage
      head={head}
      className={styles.page}
      onRefresh={() => ref.notifier(tabs.index === 0 ? trend : latest).refresh()}
    >
      <ThemeHead theme={theme.value} tryButton={tryButton} />
      <AppTabBar tabs={tabs} label={l10n.posts} className={styles.tabs}>
        {l10n.top}
        {l10n.recent}
      </AppTabBar>
      <AppTabPages tabs={tabs}>
        <PostGrid feed={trend} place="themeDetailTrend" swipesThroughAll />
        <PostGrid feed={latest} place="themeDetailLatest" swipesThroughAll />
      </AppTabPages>
      <FloatingBar>
        <AppElevatedButton
          text={l10n.createFromTheme}
          width="100%"
          onPressed={() => toThemeGeneratePage(context, theme.value)}
        />
      </FloatingBar>
    </AppPage>
  );
}
