/*
 * Shows the results for the words in searchWordsProvider. Those words select one provider each for
 * people, hashtags and pictures, which load and fail independently of each other. A new search
 * only changes the shared words, and the page then switches to the providers of the new words. A
 * section is left out once its provider is known to have found nothing, and a single notice takes
 * their place when all three are empty.
 */
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass';
import { PostMasonry } from '@/features/post/presentation/lists/post_masonry';
import { peopleProvider } from '@/features/profile/state/people';
import { useBuildContext } from '@/router';
import { failure } from '@/shared/domain/result';
import { useL10n } from '@/shared/l10n/use_l10n';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { EmptyNotice } from '@/shared/presentation/lists/empty_notice';
import { orErrorScreen } from '@/shared/presentation/or_error_screen';
import { useListen, useProviderRef, useWatch } from '@/state/react';
import { foundPostsProvider } from '../state/found_posts';
import { foundHashtagsProvider } from '../state/hashtags';
import { searchFor, searchWordsProvider } from '../state/search_words';
import { FoundUsers } from './found_users';
import { HashtagList } from './hashtag_list';
import { SearchBar } from './search_bar';
import styles from './search_pages.module.css';

/** The people, hashtags and pictures that were found. Pictures are last, as their list is long. */
export function SearchResultPage() {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  const words = useWatch(searchWordsProvider);
  // The same query as in FoundUsers, so the emptiness checked here is that of the people shown
  // there.
  const users = peopleProvider({ kind: 'search', words });
  const hashtags = foundHashtagsProvider(words);
  const posts = foundPostsProvider(words);
  const hasNoUsers = useWatch(users, isItemEmpty);
  // The value is undefined until something is loaded, and undefined isn't 0, so the section stays
  // and can show its loading or failure.
  const hasNoHashtags = useWatch(hashtags, ({ value }) => value?.length === 0);
  const hasNoPosts = useWatch(posts, isItemEmpty);
  useListen(posts, ({ fetchStatus }, before) => {
    // The listener also runs for changes that leave the status alone. Comparing with the status
    // before keeps one failure from opening its error screen twice.
    if (!('error' in fetchStatus) || fetchStatus === before?.fetchStatus) return;
    // The list itself tells of a failure that has no error screen.
    orErrorScreen(context, failure(fetchStatus.error)).catch(() => {});
  });

  // Only people and pictures are awaited, so the refresh may end while the hashtags are still
  // loading.
  const refresh = async () => {
    ref.invalidate(hashtags);
    await Promise.all([ref.notifier(users).refresh(), ref.notifier(posts).refresh()]);
  };
  // Setting the same words again would select the same providers and fetch nothing, so a repeated
  // search refreshes instead. It skips searchFor, and with it the history.
  const search = (next: string) => (next === words ? void refresh() : searchFor(ref, next));
  return (
    <AppPage
      // Resets the scroll position for each search.
      key={words}
      head={<SearchBar initialText={words} onSearch={search} />}
      className={styles.column}
      onRefresh={refresh}
    >
      {hasNoUsers && hasNoHashtags && hasNoPosts && (
        <EmptyNotice icon={<MagnifyingGlassIcon />} text={l10n.noSearchResult} />
      )}
      {!hasNoUsers && <FoundUsers words={words} />}
      {!hasNoHashtags && (
        <TitledSection title={l10n.hashtag}>
          <AsyncContent provider={hashtags}>
            {(found) => <HashtagList hashtags={found} />}
          </AsyncContent>
        </TitledSection>
      )}
      {!hasNoPosts && (
        <TitledSection title={l10n.illustration}>
          <PostMasonry feed={posts} place="search" />
        </TitledSection>
      )}
    </AppPage>
  );
}
