import { valueOrThrow } from '@/shared/domain/result';
import {
  AsyncNotifier,
  AsyncValue,
  asyncNotifierProvider,
  family,
  type Ref,
  stateProvider,
} from '@/state';
import { requestProfile } from '../data/profile_requests';
import type { Relation } from '../domain/relation';
import { type UserDto, withRelation } from '../domain/user_dto';
import { onUpdateBlockStreamProvider, onUpdateFollowStreamProvider } from './follow_events';

/** Cache generation: bumped when all profiles are dropped. */
const cacheGenerationProvider = stateProvider(() => 0, { name: 'cacheGenerationProvider' });

class AccountNotifier extends AsyncNotifier<UserDto | 'unknown'> {
  /** Follows and blocks made while the profile is in flight: newer than its answer. */
  #heard: Partial<Relation> = {};

  constructor(private readonly username: string) {
    super();
  }

  override async build(): Promise<UserDto | 'unknown'> {
    this.ref.watch(cacheGenerationProvider);
    const hear = ({ username, ...change }: Partial<Relation> & { readonly username: string }) => {
      if (username === this.username) this.#take(change);
    };
    this.ref.onDispose(this.ref.watch(onUpdateFollowStreamProvider).add(hear));
    this.ref.onDispose(this.ref.watch(onUpdateBlockStreamProvider).add(hear));
    return this.#withHeard(valueOrThrow(await requestProfile(this.ref, this.username)));
  }

  #take(change: Partial<Relation>): void {
    this.#heard = { ...this.#heard, ...change };
    if (this.state.value === undefined) return;
    const value = this.#withHeard(this.state.value);
    this.state =
      this.state.kind === 'loading' ? { kind: 'loading', value } : AsyncValue.data(value);
  }

  #withHeard(user: UserDto | 'unknown'): UserDto | 'unknown' {
    return user === 'unknown' ? user : withRelation(user, this.#heard);
  }
}

/** Somebody's profile, by user name. */
export const accountProvider = family((username: string) =>
  asyncNotifierProvider(() => new AccountNotifier(username), { name: 'accountProvider' }),
);

/** Refetches somebody's profile. */
export function getProfile(ref: Ref, username: string): Promise<UserDto | 'unknown'> {
  ref.invalidate(accountProvider(username));
  return ref.future(accountProvider(username));
}

/** Drops every profile; those on screen are refetched. */
export function forgetProfiles(ref: Ref): void {
  ref.notifier(cacheGenerationProvider).update((count) => count + 1);
}
