/*
 * Watches the people provider for the given words and shows a placeholder, a failure notice or the
 * first rows, depending on its fetch status. The rows are drawn whatever the status is, so people
 * who are already loaded stay visible during a fetch or after a failure. Reloading invalidates
 * that same provider.
 */
import { PersonRow } from '@/features/profile/presentation/people_list';
import { UserRowPlaceholder } from '@/features/profile/presentation/user_row';
import { peopleProvider } from '@/features/profile/state/people';
import { useBuildContext } from '@/router';
import { SearchResultUserListRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FailedPart } from '@/shared/presentation/layout/async_content';
import { TitledSection } from '@/shared/presentation/layout/titled_section';
import { useProviderRef, useWatch } from '@/state/react';

/**
 * Also the limit for the link: three people are all shown and need none, while a fourth makes "see
 * more" appear.
 */
const mostShown = 3;

/** The first few people in the search results, and a link to all of them. */
export function FoundUsers({ words }: { readonly words: string }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const { router } = useBuildContext();
  const users = peopleProvider({ kind: 'search', words });
  const { fetchStatus, items } = useWatch(users);
  const seeMore = {
    text: l10n.seeMore,
    onPressed: () => void router.push(SearchResultUserListRoute),
  };
  return (
    <TitledSection title={l10n.user} action={items.length > mostShown ? seeMore : undefined}>
      {fetchStatus.kind === 'loading' && <UserRowPlaceholder />}
      {fetchStatus.kind === 'error' && <FailedPart onReload={() => ref.invalidate(users)} />}
      {items.slice(0, mostShown).map((user) => (
        <PersonRow key={user.username} user={user} />
      ))}
    </TitledSection>
  );
}
