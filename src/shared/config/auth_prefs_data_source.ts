import type { Unsubscribe } from '@/platform/listeners';
import { onChangeInOtherTab } from '@/platform/preferences';
import type { Ref } from '@/state';
import { preferenceProvider } from './preference_provider';

const emailKey = 'email';
const loginObjectKey = 'shouldCheckLoginObject';
const permissionsKey = 'shouldInitializePermissions1';

/** What the device remembers about the signed-in account. */
export const AuthPrefsDataSource = {
  /** The account's e-mail address; undefined if its owner doesn't share it. */
  getEmail(ref: Ref): string | undefined {
    return ref.read(preferenceProvider).getText(emailKey);
  },

  /** The address for a request. The service expects the text "null" if there is none. */
  getEmailToSend(ref: Ref): string {
    return AuthPrefsDataSource.getEmail(ref) ?? 'null';
  },

  saveEmail(ref: Ref, email: string): Promise<void> {
    return ref.read(preferenceProvider).set(emailKey, email);
  },

  removeEmail(ref: Ref): Promise<void> {
    return ref.read(preferenceProvider).remove(emailKey);
  },

  /** Notifies of a log-in or logout in another tab: all tabs share the session. */
  onAccountChange(listener: () => void): Unsubscribe {
    return onChangeInOtherTab(emailKey, listener);
  },

  /** Whether the service still has to be told of a log-in, which happens once per installation. */
  shouldCheckLoginObject(ref: Ref): boolean {
    return ref.read(preferenceProvider).getBool(loginObjectKey) ?? true;
  },

  setShouldCheckLoginObjects(ref: Ref): void {
    void ref.read(preferenceProvider).set(loginObjectKey, false);
  },

  /** Whether the permissions that follow a sign-in still have to be requested. */
  shouldInitializePermissions(ref: Ref): boolean {
    return ref.read(preferenceProvider).getBool(permissionsKey) ?? true;
  },

  setShouldInitializePermissions(ref: Ref, value: boolean): void {
    void ref.read(preferenceProvider).set(permissionsKey, value);
  },
};
