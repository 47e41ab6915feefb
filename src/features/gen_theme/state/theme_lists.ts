/*
 * Provides the paged lists of themes: trending, latest, saved, by user and by search. A shared
 * base class applies each published bookmark change to the matching item, so a list follows a tap
 * on another screen without refetching. The subclasses differ mainly in the request behind fetch,
 * while the paging comes from PagedAsyncStateNotifier. Two of them do more: the trending list also
 * publishes the tutorial's theme id, and the saved list reloads when a theme that it lacks has
 * been saved.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { type Result, success } from '@/shared/domain/result';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue } from '@/shared/model/paged_async_value';
import { family, type NotifierProvider, notifierProvider, type Ref } from '@/state';
import {
  type GenThemeRepository,
  genThemeRepositoryProvider,
  type ThemePage,
} from '../data/gen_theme_repository';
import { type GenTheme, withBookmark } from '../domain/gen_theme';
import { onUpdateGenThemeBookmarkStreamProvider } from './theme_bookmarks';
import { tutorialThemeIdProvider } from './tutorial_theme_id';

export type ThemeListProvider = NotifierProvider<GenThemesStateNotifier, PagedAsyncValue<GenTheme>>;

/** A list of themes that subscribes to all changes of bookmarks. */
abstract class GenThemesStateNotifier extends PagedAsyncStateNotifier<GenTheme> {
  /** Called when the service has saved a theme. */
  protected onSaved?(themeId: string): void;

  override build(): PagedAsyncValue<GenTheme> {
    // Optimistic and settled changes both arrive here, which is also how a failure is undone:
    // saving first emits isSaved true, and if the request fails with no other one pending for that
    // theme, a settled change with false follows.
    hear(this.ref, onUpdateGenThemeBookmarkStreamProvider, (change) => {
      this.updateItem(change.themeId, (theme) => withBookmark(theme, change));
      // Waits for the settled change, because a reload at the optimistic one could reach the
      // service before the bookmark does.
      if (change.isSettled && change.isSaved) this.onSaved?.(change.themeId);
    });
    return super.build();
  }

  protected get repository(): GenThemeRepository {
    return this.ref.read(genThemeRepositoryProvider);
  }
}

class TrendGenThemesStateNotifier extends GenThemesStateNotifier {
  #tutorialIndex = 0;

  override build(): PagedAsyncValue<GenTheme> {
    // Watched, so another index in the config rebuilds the list. It is stored before
    // super.build(), so that a fetch started from there already uses it.
    this.#tutorialIndex = this.ref.watch(abTestConfigProvider).tutorialThemeIndex;
    return super.build();
  }

  protected override async fetch(page: number): Promise<Result<ThemePage>> {
    const trend = await this.repository.getTrendGenThemes(this.#tutorialIndex, page);
    // Runs for every page that loads, not just the first, and the latest answer wins. After a
    // failure the previous id stays.
    if (trend.ok) this.ref.notifier(tutorialThemeIdProvider).set(trend.value.tutorialThemeId);
    return trend;
  }
}

class LatestGenThemesStateNotifier extends GenThemesStateNotifier {
  protected override fetch(page: number): Promise<Result<ThemePage>> {
    return this.repository.getLatestGenThemes(page);
  }
}

/** A theme that is no longer saved stays until the next load, so that it can be saved again. */
class SavedGenThemesStateNotifier extends GenThemesStateNotifier {
  /**
   * The base class has already updated a theme that is in the list, so only a missing one needs a
   * reload: with a and b listed, saving b again keeps the list, and saving c rebuilds it.
   */
  protected override onSaved(themeId: string): void {
    // Not `refresh`: a page in flight may be older than the change.
    if (!this.state.items.some((theme) => theme.themeId === themeId)) this.ref.invalidateSelf();
  }

  protected override fetch(page: number): Promise<Result<ThemePage>> {
    return this.repository.getSavedGenThemes(page);
  }
}

class UserGenThemesStateNotifier extends GenThemesStateNotifier {
  constructor(private readonly username: string) {
    super();
  }

  protected override fetch(page: number): Promise<Result<ThemePage>> {
    return this.repository.getUserGenThemes(page, this.username);
  }
}

class SearchGenThemesStateNotifier extends GenThemesStateNotifier {
  constructor(private readonly query: string) {
    super();
  }

  /**
   * Search has no pages: the parameter for the page is left out, and the whole answer is wrapped
   * as a single page with nothing after it. A failure is passed on unchanged.
   */
  protected override async fetch(): Promise<Result<ThemePage>> {
    const found = await this.repository.getSearchGenThemes(this.query);
    return found.ok ? success({ items: found.value, hasNextPage: false }) : found;
  }
}

export const trendGenThemesProvider: ThemeListProvider = notifierProvider(
  () => new TrendGenThemesStateNotifier(),
  { name: 'trendGenThemesProvider' },
);

export const latestGenThemesProvider: ThemeListProvider = notifierProvider(
  () => new LatestGenThemesStateNotifier(),
  { name: 'latestGenThemesProvider' },
);

export const savedGenThemesProvider: ThemeListProvider = notifierProvider(
  () => new SavedGenThemesStateNotifier(),
  { name: 'savedGenThemesProvider' },
);

/**
 * Each username has a list of its own, so the pages of two users don't mix.
 */
export const userGenThemesProvider = family(
  (username: string): ThemeListProvider =>
    notifierProvider(() => new UserGenThemesStateNotifier(username), {
      name: 'userGenThemesProvider',
    }),
);

/**
 * The query is the key: ThemeSearchScreen switches lists by asking for another query, and gets the
 * same list back at each render while the query stays the same.
 */
export const searchGenThemesProvider = family(
  (query: string): ThemeListProvider =>
    notifierProvider(() => new SearchGenThemesStateNotifier(query), {
      name: 'searchGenThemesProvider',
    }),
);

/** Refetches the trending, latest or saved themes, by the index of their tab. */
export function refreshBrowsedThemes(ref: Ref, tab: number): Promise<void> {
  // The order has to match that of the tabs: 0 is trending, 1 latest and 2 saved. The assertion
  // below does no check at run time, so callers must keep the index within 0 to 2.
  const lists = [trendGenThemesProvider, latestGenThemesProvider, savedGenThemesProvider];
  return ref.notifier(lists[tab]!).refresh();
}
