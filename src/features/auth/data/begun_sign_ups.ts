import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

const storedKey = 'begunSignUps';

/**
 * The Google and Apple accounts whose sign-up may have begun on this device and has not ended. The
 * backend reports an account as new only once, and that answer can get lost. An account is named by
 * its e-mail address, which is empty if its owner doesn't share it.
 */
export const BegunSignUps = {
  has: (ref: Ref, email = '') => stored(ref).includes(email),
  add: (ref: Ref, email = '') => store(ref, [...others(ref, email), email]),
  remove: (ref: Ref, email = '') => store(ref, others(ref, email)),
};

function stored(ref: Ref): readonly string[] {
  return ref.read(preferenceProvider).getTextList(storedKey) ?? [];
}

function others(ref: Ref, email: string): readonly string[] {
  return stored(ref).filter((other) => other !== email);
}

function store(ref: Ref, emails: readonly string[]): Promise<void> {
  return ref.read(preferenceProvider).set(storedKey, emails);
}
