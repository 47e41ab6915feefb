import { provider, type Ref } from '@/state';

const runningSignInProvider = provider(() => ({ isRunning: false }), {
  name: 'runningSignInProvider',
  keepAlive: 'device',
});

/**
 * Leaves a sign-in out while another one runs. Of two for the same new account the second would be
 * told that the account is known, and skip the birthday.
 */
export async function oneSignInAtATime(ref: Ref, signIn: () => Promise<void>): Promise<void> {
  const current = ref.read(runningSignInProvider);
  if (current.isRunning) return;
  current.isRunning = true;
  try {
    await signIn();
  } finally {
    current.isRunning = false;
  }
}
