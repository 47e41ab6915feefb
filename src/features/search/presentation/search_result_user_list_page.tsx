/*
 * Lists all the people found for the current search words, which it reads from searchWordsProvider
 * because its route carries none.
 */
import { PeopleView } from '@/features/profile/presentation/lists/people_view';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useWatch } from '@/state/react';
import { searchWordsProvider } from '../state/search_words';

export function SearchResultUserListPage() {
  const l10n = useL10n();
  const words = useWatch(searchWordsProvider);
  return (
    <PeopleView
      title={l10n.user}
      query={{ kind: 'search', words }}
      emptyText={l10n.noSearchResult}
    />
  );
}
