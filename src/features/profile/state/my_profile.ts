import { valueOrThrow } from '@/shared/domain/result';
import { Notifier, notifierProvider, type Ref } from '@/state';
import { requestOwnProfile } from '../data/profile_requests';
import type { EditableProfile } from '../domain/editable_profile';
import { noUser, type UserDto } from '../domain/user_dto';

class UserNotifier extends Notifier<UserDto> {
  #readsSent = 0;
  /** The last read that was sent before the newest known state: earlier answers are outdated. */
  #newest = 0;

  override build(): UserDto {
    return noUser;
  }

  async load(): Promise<void> {
    const read = ++this.#readsSent;
    const user = valueOrThrow(await requestOwnProfile(this.ref));
    if (read <= this.#newest) return;
    this.#newest = read;
    this.state = user;
  }

  /** Applies an edit that the backend has saved. */
  takeEdit(edit: EditableProfile): void {
    this.#newest = this.#readsSent;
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
