import { provider, type Ref } from '@/state';

interface Screen {
  readonly mounted: boolean;
}

const runningSignInProvider = provider<{ current?: { readonly screen: Screen } }>(() => ({}), {
  name: 'runningSignInProvider',
  keepAlive: 'device',
});

/**
 * Ignores a sign-in while another one from the same screen is in flight. Of two for the same new
 * account, the second would report the account as known, and skip the birthday. Leaving the screen,
 * or signing in on another one, abandons the first: it may never be answered.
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
