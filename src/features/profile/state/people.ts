/*
 * Holds the paged list of people for one query and edits it as people are followed or blocked.
 * Pages come from `fetch`, while events change or remove single items by user name without another
 * request.
 */
import { type Result, success } from '@/shared/domain/result';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import { type PeopleQuery, requestPeople } from '../data/people_repository';
import type { AppUser } from '../domain/app_user';
import { peopleChangesProvider } from './people_bus';

/** Somebody who is unfollowed stays in the list, so that a slip of the thumb can be undone. */
class PeopleNotifier extends PagedAsyncStateNotifier<AppUser> {
  constructor(private readonly query: PeopleQuery) {
    super();
  }

  override build(): PagedAsyncValue<AppUser> {
    hear(this.ref, peopleChangesProvider, ({ username, ...change }) => {
      // A block event removes the person if `isBlocking` differs from whether this is the blocked
      // list. Blocking takes them out of the followers (true against false), unblocking out of the
      // blocked list (false against true). Unblocking leaves the followers alone (false against
      // false).
      if (change.kind === 'follow') {
        const { isFollow, isRequested } = change;
        this.updateItem(username, (user) => ({ ...user, isFollow, isRequested }));
      } else if (change.isBlocking !== (this.query.kind === 'blocked')) this.removeItem(username);
    });
    return super.build();
  }

  protected override async fetch(page: number): Promise<Result<PageWithList<AppUser>>> {
    // Blank words, such as two spaces, give one empty last page without a request.
    if (this.query.kind === 'search' && this.query.words.trim() === '') {
      return success({ items: [], hasNextPage: false });
    }
    return requestPeople(this.ref, this.query, page);
  }
}

/** Followers, followees, recommended or blocked people, or the results of a search. */
export const peopleProvider = family((query: PeopleQuery) =>
  notifierProvider(() => new PeopleNotifier(query), { name: 'peopleProvider' }),
);
