import { type Result, success } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { family, notifierProvider } from '@/state';
import { type PeopleQuery, requestPeople } from '../data/people_repository';
import type { AppUser } from '../domain/app_user';
import { onUpdateBlockStreamProvider, onUpdateFollowStreamProvider } from './follow_events';

/** Somebody who is unfollowed stays in the list, so that a slip of the thumb can be undone. */
class PeopleNotifier extends PagedAsyncStateNotifier<AppUser> {
  constructor(private readonly query: PeopleQuery) {
    super();
  }

  override build(): PagedAsyncValue<AppUser> {
    const { ref } = this;
    ref.onDispose(
      ref.watch(onUpdateFollowStreamProvider).add(({ username, ...state }) => {
        this.updateItem(username, (user) => ({ ...user, ...state }));
      }),
    );
    ref.onDispose(
      ref.watch(onUpdateBlockStreamProvider).add(({ username, isBlocking }) => {
        if (isBlocking !== (this.query.kind === 'blocked')) this.removeItem(username);
      }),
    );
    return super.build();
  }

  protected override async fetch(page: number): Promise<Result<PageWithList<AppUser>>> {
    if (this.query.kind === 'search' && this.query.words.trim() === '') {
      return success({ items: [], hasNextPage: false, nextPage: page, totalCount: 0 });
    }
    return requestPeople(this.ref, this.query, page);
  }
}

/** Followers, followees, recommended or blocked people, or the results of a search. */
export const peopleProvider = family((query: PeopleQuery) =>
  notifierProvider(() => new PeopleNotifier(query), { name: 'peopleProvider' }),
);
