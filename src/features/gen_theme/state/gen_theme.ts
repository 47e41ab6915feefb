import { AsyncNotifier, AsyncValue, asyncNotifierProvider, family } from '@/state';
import { genThemeRepositoryProvider } from '../data/gen_theme_repository';
import { type GenTheme, withBookmark } from '../domain/gen_theme';
import { onUpdateGenThemeBookmarkStreamProvider } from './theme_bookmarks';

class GenThemeStateNotifier extends AsyncNotifier<GenTheme> {
  constructor(private readonly themeId: string) {
    super();
  }

  override async build(): Promise<GenTheme> {
    const { ref } = this;
    ref.onDispose(
      ref.read(onUpdateGenThemeBookmarkStreamProvider).add((change) => {
        if (this.state.kind !== 'data') return;
        this.state = AsyncValue.data(withBookmark(this.state.value, change));
      }),
    );
    const theme = await ref.read(genThemeRepositoryProvider).getTheme(this.themeId);
    if (!theme.ok) throw theme.error;
    return theme.value;
  }
}

export const genThemeProvider = family((themeId: string) =>
  asyncNotifierProvider(() => new GenThemeStateNotifier(themeId), { name: 'genThemeProvider' }),
);
