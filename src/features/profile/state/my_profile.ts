import { valueOrThrow } from '@/shared/domain/result';
import { Notifier, notifierProvider, type Ref } from '@/state';
import { requestOwnProfile } from '../data/profile_requests';
import type { EditableProfile } from '../domain/editable_profile';
import { noUser, type UserDto } from '../domain/user_dto';

class UserNotifier extends Notifier<UserDto> {
  override build(): UserDto {
    return noUser;
  }

  async load(): Promise<void> {
    this.state = valueOrThrow(await requestOwnProfile(this.ref));
  }

  /** What the backend has saved. */
  takeEdit(edit: EditableProfile): void {
    this.state = { ...this.state, ...edit };
  }
}

/** The signed-in person; nobody until their profile is loaded. */
export const myProfileNotifierProvider = notifierProvider(() => new UserNotifier(), {
  name: 'myProfileNotifierProvider',
  keepAlive: true,
});

/** The signed-in person, asked for where nothing has loaded their profile yet. */
export async function loadedProfile(ref: Ref): Promise<UserDto> {
  if (ref.read(myProfileNotifierProvider) === noUser) await getMyProfile(ref);
  const user = ref.read(myProfileNotifierProvider);
  if (user === noUser) throw new Error('Nobody is signed in any more');
  return user;
}

/** Loads the signed-in person's profile anew. */
export function getMyProfile(ref: Ref): Promise<void> {
  return ref.notifier(myProfileNotifierProvider).load();
}

/** Where nobody waits for it: a failure leaves what is held, and whoever finds nothing asks again. */
export function refreshMyProfile(ref: Ref): void {
  getMyProfile(ref).catch(() => {});
}
