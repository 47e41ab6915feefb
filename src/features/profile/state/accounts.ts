/*
 * Caches one fetched profile per user name and keeps it in step with follow and block events. A
 * build subscribes to the events before it starts the fetch, and an event with the same user name
 * patches the value in place instead of refetching it. One profile is reloaded by invalidating its
 * provider, all of them by raising a counter that each build watches.
 */
import { FetchedNotifier } from '@/shared/model/fetched_notifier';
import { hear } from '@/shared/model/hear';
import { asyncNotifierProvider, family, type Ref, stateProvider } from '@/state';
import { requestProfile } from '../data/profile_requests';
import { type UserDto, withRelation } from '../domain/user_dto';
import { peopleChangesProvider } from './people_bus';

/** Cache generation: bumped when all profiles are dropped. */
const cacheGenerationProvider = stateProvider(() => 0, { name: 'cacheGenerationProvider' });

class AccountNotifier extends FetchedNotifier<UserDto | 'unknown'> {
  constructor(private readonly username: string) {
    super();
  }

  override build(): Promise<UserDto | 'unknown'> {
    this.ref.watch(cacheGenerationProvider);
    hear(this.ref, peopleChangesProvider, ({ kind, username, ...relation }) => {
      if (username !== this.username) return;
      // The 'unknown' marker has no relation to change, so it passes through as it is.
      this.change((user) => (user === 'unknown' ? user : withRelation(user, relation)));
    });
    return super.build();
  }

  protected override fetch() {
    return requestProfile(this.ref, this.username);
  }
}

/** Somebody's profile, by user name. */
export const accountProvider = family((username: string) =>
  asyncNotifierProvider(() => new AccountNotifier(username), { name: 'accountProvider' }),
);

/** Refetches somebody's profile. */
export function getProfile(ref: Ref, username: string): Promise<UserDto | 'unknown'> {
  // Invalidated first, so that the future belongs to a new fetch and not to the cached profile.
  ref.invalidate(accountProvider(username));
  return ref.future(accountProvider(username));
}

/** Drops every profile; those on screen are refetched. */
export function forgetProfiles(ref: Ref): void {
  ref.notifier(cacheGenerationProvider).update((count) => count + 1);
}
