import type { JsonMap } from '@/shared/model/json';
import type { Identifiable } from '@/shared/model/paged_async_value';

/** What it takes to open a theme's cards. */
export interface ThemeHeading {
  readonly themeId: string;
  /** May hold an English and a Japanese name: see `l10nText`. */
  readonly themeName: string;
  /** Whom the theme is for, as the service says it: "All", "Male", "Female" or anything else. */
  readonly category: string;
}

/** A picture idea that the service publishes. */
export interface GenTheme extends ThemeHeading, Identifiable {
  /** The address of its cover. */
  readonly s3: string;
  readonly postCount: number;
  readonly saveCount: number;
  readonly isSaved: boolean;
  readonly authorName: string;
  readonly authorUsername: string;
  /** Its cards as the service describes them, where it sends them along. */
  readonly generationSchema: readonly JsonMap[];
}

export interface GenThemeBookmarkParams {
  readonly themeId: string;
  readonly isSaved: boolean;
}

/** A change that the theme shows already leaves its count alone. */
export function withBookmark(
  theme: GenTheme,
  { themeId, isSaved }: GenThemeBookmarkParams,
): GenTheme {
  if (theme.themeId !== themeId || theme.isSaved === isSaved) return theme;
  return { ...theme, isSaved, saveCount: theme.saveCount + (isSaved ? 1 : -1) };
}
