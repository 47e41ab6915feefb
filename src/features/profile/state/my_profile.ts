import { valueOrThrow } from '@/shared/domain/result';
import { FreshReads } from '@/shared/model/fresh_reads';
import { rereadProvider } from '@/shared/model/reread_provider';
import { Notifier, notifierProvider, type Ref } from '@/state';
import { requestOwnProfile } from '../data/profile_requests';
import type { EditableProfile } from '../domain/editable_profile';
import { noUser, type UserDto } from '../domain/user_dto';

class UserNotifier extends Notifier<UserDto> {
  readonly #reads = new FreshReads();

  override build(): UserDto {
    return noUser;
  }

  async load(): Promise<void> {
    this.state = valueOrThrow(await this.#reads.read(() => requestOwnProfile(this.ref)));
  }

  /** Applies an edit that the backend has saved. */
  takeEdit(edit: EditableProfile): void {
    this.#reads.outdate();
    this.state = { ...this.state, ...edit };
  }
}

/** The signed-in person; nobody until their profile is loaded. */
export const myProfileNotifierProvider = notifierProvider(() => new UserNotifier(), {
  name: 'myProfileNotifierProvider',
  keepAlive: true,
});

/** The signed-in person's profile, fetched if it isn't loaded yet. */
export async function loadedProfile(ref: Ref): Promise<UserDto> {
  if (ref.read(myProfileNotifierProvider) === noUser) await getMyProfile(ref);
  const user = ref.read(myProfileNotifierProvider);
  if (user === noUser) throw new Error('Nobody is signed in any more');
  return user;
}

/** Refetches the signed-in person's profile. */
export function getMyProfile(ref: Ref): Promise<void> {
  return ref.notifier(myProfileNotifierProvider).load();
}

/** Refetches in the background. A failure keeps the old profile; with none, a later use retries. */
export function refreshMyProfile(ref: Ref): void {
  getMyProfile(ref).catch(() => {});
}

export const profileRereadProvider = rereadProvider('profileRereadProvider', refreshMyProfile);
