import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

const storedKey = 'unwelcomedAccounts';

/**
 * Accounts created by a sign-in that its owner had abandoned. The backend reports an account as new
 * only once, so the device remembers it for their next sign-in.
 */
export const UnwelcomedAccounts = {
  has: (ref: Ref, account: string) => stored(ref).includes(account),
  add: (ref: Ref, account: string) => store(ref, [...stored(ref), account]),
  remove: (ref: Ref, account: string) =>
    store(
      ref,
      stored(ref).filter((other) => other !== account),
    ),
};

function stored(ref: Ref): readonly string[] {
  return ref.read(preferenceProvider).getTextList(storedKey) ?? [];
}

function store(ref: Ref, accounts: readonly string[]): Promise<void> {
  return ref.read(preferenceProvider).set(storedKey, accounts);
}
