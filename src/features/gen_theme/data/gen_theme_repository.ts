/*
 * Fetches themes over the app's HTTP client and turns the JSON into domain objects wrapped in a
 * `Result`. The paged lists share `#page`, except the trend list, which also needs a field beside
 * its results; single themes and searches go through `#post`. Requests and parsing both run inside
 * the callback given to `resultOf`, so a malformed answer fails in the same place as a failed
 * request.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { type JsonMap, optionalTextAt } from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { GenTheme } from '../domain/gen_theme';
import { readFoundThemes, readGenTheme, readThemePage } from './gen_theme_response';

export type ThemePage = PageWithList<GenTheme>;

interface TrendPage extends ThemePage {
  /** The theme that the tutorial uses. */
  readonly tutorialThemeId: string | undefined;
}

export class GenThemeRepository {
  constructor(private readonly client: AppHttpClient) {}

  getTheme(themeId: string): Promise<Result<GenTheme>> {
    return resultOf(async () =>
      readGenTheme(await this.#post('theme/get/', { theme_id: themeId })),
    );
  }

  getTrendGenThemes(tutorialIndex: number, page: number): Promise<Result<TrendPage>> {
    return resultOf(async () => {
      const path = `v2/picture/themes/trend/?page=${page}&ab_test_index=${tutorialIndex}`;
      // The answer is kept in a variable because it is read twice: for the tutorial's theme and
      // for the page of themes.
      const json = await this.client.get(path);
      const tutorialThemeId = optionalTextAt(json, 'tutorial_theme_id');
      return { ...readThemePage(json, page), tutorialThemeId };
    });
  }

  getLatestGenThemes(page: number): Promise<Result<ThemePage>> {
    return this.#page(`v2/picture/themes/time/?page=${page}`, page);
  }

  getSavedGenThemes(page: number): Promise<Result<ThemePage>> {
    return this.#page(`v2/picture/themesaves/list/?page=${page}`, page);
  }

  getUserGenThemes(page: number, username: string): Promise<Result<ThemePage>> {
    // Encoding keeps characters such as `&` in a username from starting another query parameter.
    const path = `v2/picture/themes/user/?page=${page}&username=${encodeURIComponent(username)}`;
    return this.#page(path, page);
  }

  /** Returns all matches in one page. */
  getSearchGenThemes(query: string): Promise<Result<readonly GenTheme[]>> {
    return resultOf(async () => readFoundThemes(await this.#post('theme/search/', { query })));
  }

  #page(path: string, page: number): Promise<Result<ThemePage>> {
    // The page number must be the one in the path, since the reader computes the expected number
    // of results from it.
    return resultOf(async () => readThemePage(await this.client.get(path), page));
  }

  #post(path: string, requestBody: JsonMap): Promise<JsonMap> {
    return this.client.post(path, { requestBody, enableJsonEncode: false });
  }
}

export const genThemeRepositoryProvider = provider(
  (ref) => new GenThemeRepository(ref.watch(appHttpClientProvider)),
  { name: 'genThemeRepositoryProvider' },
);
