import { provider, type Ref } from '@/state';

const latestSignInProvider = provider<{ current?: AbortController }>(() => ({}), {
  name: 'latestSignInProvider',
  keepAlive: 'device',
});

/**
 * Runs a sign-in or sign-up, and gives up the one before it, so that a late answer doesn't replace
 * what its user has chosen since. The signal of one that was given up aborts its requests, and with
 * them all that would follow.
 */
export async function latestSignIn(
  ref: Ref,
  signIn: (attempt: AbortController) => Promise<void>,
): Promise<void> {
  const latest = ref.read(latestSignInProvider);
  latest.current?.abort();
  const attempt = new AbortController();
  latest.current = attempt;
  try {
    await signIn(attempt);
  } catch (error) {
    if (!attempt.signal.aborted) throw error;
  }
}
