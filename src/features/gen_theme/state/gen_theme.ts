/*
 * Holds one theme for each id: loads it from the repository and applies the bookmark changes that
 * are published anywhere in the app. The subscription is set up in build, before the base class
 * takes over the loading through fetch.
 */
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { hear } from '@/shared/model/hear';
import { asyncNotifierProvider, family } from '@/state';
import { genThemeRepositoryProvider } from '../data/gen_theme_repository';
import { type GenTheme, withBookmark } from '../domain/gen_theme';
import { onUpdateGenThemeBookmarkStreamProvider } from './theme_bookmarks';

class GenThemeStateNotifier extends FetchedNotifier<GenTheme> {
  constructor(private readonly themeId: string) {
    super();
  }

  override build(): Promise<GenTheme> {
    // The stream carries the changes of all themes and nothing is filtered by id here, so this
    // relies on withBookmark to leave other themes as they are.
    hear(this.ref, onUpdateGenThemeBookmarkStreamProvider, (change) =>
      this.change((theme) => withBookmark(theme, change)),
    );
    return super.build();
  }

  protected override fetch() {
    return this.ref.read(genThemeRepositoryProvider).getTheme(this.themeId);
  }
}

export const genThemeProvider = family((themeId: string) =>
  asyncNotifierProvider(() => new GenThemeStateNotifier(themeId), { name: 'genThemeProvider' }),
);
