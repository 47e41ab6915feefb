import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

const loginMethods = ['apple', 'google', 'email'] as const;

export type LoginMethod = (typeof loginMethods)[number];

const storedKey = 'user_login_method';

/** The method's name in storage and in analytics. */
export function loginMethodText(method: LoginMethod): string {
  return `LoginMethod.${method}`;
}

/** How the current account signed in: only accounts with a password can change it. */
export const LoginMethodStorage = {
  getLoginMethod(ref: Ref): LoginMethod | undefined {
    const stored = ref.read(preferenceProvider).getText(storedKey);
    return loginMethods.find((method) => loginMethodText(method) === stored);
  },

  saveLoginMethod(ref: Ref, method: LoginMethod): Promise<void> {
    return ref.read(preferenceProvider).set(storedKey, loginMethodText(method));
  },
};
