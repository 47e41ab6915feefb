import type { Unsubscribe } from '@/platform/listeners';
import { onChangeInOtherTab } from '@/platform/preferences';
import type { Ref } from '@/state';
import { preferenceProvider } from './preference_provider';

const emailKey = 'email';
const loginObjectKey = 'shouldCheckLoginObject';
const permissionsKey = 'shouldInitializePermissions1';

/** What the device remembers about the signed-in account. */
export const AuthPrefsDataSource = {
  /** The account's address. The service expects the word "null" where there is none. */
  getEmail(ref: Ref): string {
    return ref.read(preferenceProvider).getText(emailKey) ?? 'null';
  },

  saveEmail(ref: Ref, email: string): Promise<void> {
    return ref.read(preferenceProvider).set(emailKey, email);
  },

  removeEmail(ref: Ref): Promise<void> {
    return ref.read(preferenceProvider).remove(emailKey);
  },

  /** Tells when somebody has come or left in another tab: the session is shared by all of them. */
  onAccountChange(listener: () => void): Unsubscribe {
    return onChangeInOtherTab(emailKey, listener);
  },

  /** Whether the service still has to be told, once for each installation, that somebody is in. */
  shouldCheckLoginObject(ref: Ref): boolean {
    return ref.read(preferenceProvider).getBool(loginObjectKey) ?? true;
  },

  setShouldCheckLoginObjects(ref: Ref): void {
    void ref.read(preferenceProvider).set(loginObjectKey, false);
  },

  /** Whether the permissions that follow a sign-in still have to be asked for. */
  shouldInitializePermissions(ref: Ref): boolean {
    return ref.read(preferenceProvider).getBool(permissionsKey) ?? true;
  },

  setShouldInitializePermissions(ref: Ref, value: boolean): void {
    void ref.read(preferenceProvider).set(permissionsKey, value);
  },
};
