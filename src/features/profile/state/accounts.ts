import {
  AsyncNotifier,
  AsyncValue,
  asyncNotifierProvider,
  family,
  type Ref,
  stateProvider,
} from '@/state';
import { requestProfile } from '../data/profile_requests';
import type { FollowState } from '../domain/relation';
import { type UserDto, withFollowState } from '../domain/user_dto';
import { onUpdateFollowStreamProvider } from './follow_events';

/** Counts how often all profiles were forgotten. */
const forgettingsProvider = stateProvider(() => 0, { name: 'forgettingsProvider' });

class AccountNotifier extends AsyncNotifier<UserDto | 'unknown'> {
  /** A follow made while the profile is on its way is newer than what the answer says. */
  #heard: FollowState | undefined;

  constructor(private readonly username: string) {
    super();
  }

  override async build(): Promise<UserDto | 'unknown'> {
    this.ref.watch(forgettingsProvider);
    const stop = this.ref.watch(onUpdateFollowStreamProvider).add(({ username, ...state }) => {
      if (username === this.username) this.#hear(state);
    });
    this.ref.onDispose(stop);
    const profile = await requestProfile(this.ref, this.username);
    if (!profile.ok) throw profile.error;
    return this.#withHeard(profile.value);
  }

  #hear(state: FollowState): void {
    this.#heard = state;
    if (this.state.value === undefined) return;
    const value = this.#withHeard(this.state.value);
    this.state =
      this.state.kind === 'loading' ? { kind: 'loading', value } : AsyncValue.data(value);
  }

  #withHeard(user: UserDto | 'unknown'): UserDto | 'unknown' {
    return user === 'unknown' || !this.#heard ? user : withFollowState(user, this.#heard);
  }
}

/** Somebody's profile, by user name. */
export const accountProvider = family((username: string) =>
  asyncNotifierProvider(() => new AccountNotifier(username), { name: 'accountProvider' }),
);

/** Loads somebody's profile anew. */
export function getProfile(ref: Ref, username: string): Promise<UserDto | 'unknown'> {
  ref.invalidate(accountProvider(username));
  return ref.future(accountProvider(username));
}

/** Has every profile that is shown loaded anew. */
export function forgetProfiles(ref: Ref): void {
  ref.notifier(forgettingsProvider).update((count) => count + 1);
}
