import type { ReactNode } from 'react';
import { isItemEmpty } from '@/shared/model/paged_async_value';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useProviderRef, useWatch } from '@/state/react';
import type { PeopleQuery } from '../data/people_repository';
import type { AppUser } from '../domain/app_user';
import { myProfileNotifierProvider } from '../state/my_profile';
import { peopleProvider } from '../state/people';
import { FollowButton } from './follow_button';
import { UnblockButton } from './unblock_button';
import { UserRow, UserRowPlaceholder } from './user_row';

const placeholders = [1, 2, 3, 4, 5, 6].map((key) => <UserRowPlaceholder key={key} />);

interface Props {
  readonly query: PeopleQuery;
  /** Shown in place of an empty list. */
  readonly empty?: ReactNode;
}

/** People with their buttons, loaded page by page, inside a ScrollArea. */
export function PeopleList({ query, empty }: Props) {
  const ref = useProviderRef();
  const people = useWatch(peopleProvider(query));
  if (isItemEmpty(people)) return empty;
  return (
    <PagedList
      value={people}
      onFetchNextPage={() => ref.notifier(peopleProvider(query)).fetchNextPage()}
      onReload={() => ref.notifier(peopleProvider(query)).refresh()}
      renderItem={query.kind === 'blocked' ? renderBlocked : renderPerson}
      estimatedHeight={64}
      loading={<div>{placeholders}</div>}
    />
  );
}

const renderPerson = (user: AppUser) => <PersonRow user={user} />;

const renderBlocked = (user: AppUser) => (
  <UserRow user={user}>
    <UnblockButton username={user.username} />
  </UserRow>
);

export function PersonRow({ user }: { readonly user: AppUser }) {
  const isMe = useWatch(myProfileNotifierProvider, (me) => me.username === user.username);
  return <UserRow user={user}>{!isMe && <FollowButton {...user} />}</UserRow>;
}
