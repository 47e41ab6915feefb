/*
 * Offers a search field together with past searches, trending hashtags, a contest banner and a
 * ranking preview. The field and the history share one search function, so both ways store the
 * words and open the results. A hashtag leads to its own page instead and leaves the search words
 * and the history alone.
 */
import { ContestBanner } from '@/features/contest/presentation/contest_banner';
import { RankingPreview } from '@/features/ranking/presentation/ranking_preview';
import { useBuildContext } from '@/router';
import { SearchResultRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { useProviderRef } from '@/state/react';
import { trendHashtagsProvider } from '../state/hashtags';
import { searchFor } from '../state/search_words';
import { HashtagList } from './hashtag_list';
import { SearchBar } from './search_bar';
import { SearchHistory } from './search_history';
import styles from './search_pages.module.css';

/** The first page of the search, with suggestions. */
export function SearchTopPage() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { router } = useBuildContext();
  // The words are set before the page opens because SearchResultRoute doesn't carry them: the
  // result page reads them from searchWordsProvider. In the opposite order, it could start with
  // the words of the search before.
  const search = (words: string) => {
    searchFor(ref, words);
    void router.push(SearchResultRoute);
  };
  return (
    <AppPage head={<SearchBar onSearch={search} />} className={styles.column}>
      <SearchHistory onSearch={search} />
      <TitledSection title={l10n.trendHashtag}>
        <AsyncContent provider={trendHashtagsProvider}>
          {(hashtags) => <HashtagList hashtags={hashtags} />}
        </AsyncContent>
      </TitledSection>
      <div className={styles.banner}>
        <ContestBanner />
      </div>
      <TitledSection title={l10n.ranking}>
        <RankingPreview />
      </TitledSection>
    </AppPage>
  );
}
