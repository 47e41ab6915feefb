import type { JsonMap } from '@/shared/model/json';
import type { Identifiable } from '@/shared/model/paged_async_value';

/** The data needed to open a theme's cards. */
export interface ThemeHeading {
  readonly themeId: string;
  /** May contain an English and a Japanese name: see `l10nText`. */
  readonly themeName: string;
  /** The target group, in the service's words: "All", "Male", "Female" or anything else. */
  readonly category: string;
}

/** A template for pictures, published by the service. */
export interface GenTheme extends ThemeHeading, Identifiable {
  /** The address of its cover picture. */
  readonly s3: string;
  readonly postCount: number;
  readonly saveCount: number;
  readonly isSaved: boolean;
  readonly authorName: string;
  readonly authorUsername: string;
  /** Its cards in the service's format, if the answer includes them. */
  readonly generationSchema: readonly JsonMap[];
}

export interface GenThemeBookmarkParams {
  readonly themeId: string;
  readonly isSaved: boolean;
}

/** The count stays the same if the theme already has this state. */
export function withBookmark(
  theme: GenTheme,
  { themeId, isSaved }: GenThemeBookmarkParams,
): GenTheme {
  if (theme.themeId !== themeId || theme.isSaved === isSaved) return theme;
  return { ...theme, isSaved, saveCount: theme.saveCount + (isSaved ? 1 : -1) };
}
