import { provider, type Ref } from '@/state';

interface Screen {
  readonly mounted: boolean;
}

const runningSignInProvider = provider<{ current?: { readonly screen: Screen } }>(() => ({}), {
  name: 'runningSignInProvider',
  keepAlive: 'device',
});

/**
 * Leaves a sign-in out while another one of that screen runs. Of two for the same new account the
 * second would be told that the account is known, and skip the birthday.
 *
 * Whoever leaves the screen or signs in on another one gives it up, for it may never be answered.
 */
export async function oneSignInAtATime(
  screen: Screen,
  ref: Ref,
  signIn: (isGivenUp: () => boolean) => Promise<void>,
): Promise<void> {
  const running = ref.read(runningSignInProvider);
  if (running.current?.screen === screen) return;
  const attempt = { screen };
  running.current = attempt;
  try {
    await signIn(() => running.current !== attempt || !screen.mounted);
  } finally {
    if (running.current === attempt) running.current = undefined;
  }
}
