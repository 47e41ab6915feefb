import { registerPlugin } from '@capacitor/core';
import { inShell } from './shell';

export type AccountKind = 'apple' | 'google';

/** Somebody who has proved to have a Google or Apple account. */
export interface SignedInAccount {
  /** What the backend exchanges for a session. */
  readonly idToken: string;
  /** Absent where the person keeps the address to themselves. */
  readonly email: string | undefined;
}

export interface AccountSignIn {
  /** Lets the person choose an account. Nothing when they don't, or when the signal gives up. */
  signIn(kind: AccountKind, signal: AbortSignal): Promise<SignedInAccount | undefined>;
  signOut(): Promise<void>;
}

/** The provider's refusal, with its code: "invalid-credential", for example. */
export class AccountSignInError extends Error {
  override readonly name = 'AccountSignInError';

  constructor(readonly code: string) {
    super(code);
  }
}

export function createAccountSignIn(windowUrl: string): AccountSignIn {
  return inShell() ? new ShellAccountSignIn() : new BrowserAccountSignIn(windowUrl);
}

const scopes: Readonly<Record<AccountKind, readonly string[]>> = {
  apple: ['email'],
  google: ['profile', 'email'],
};

interface WindowAnswer {
  readonly type: 'velmora-sign-in';
  readonly idToken?: string;
  readonly email?: string;
  readonly error?: string;
}

/** How often the window is asked whether it was closed: it sends no word of it. */
const closedCheckInterval = 300;

/** Browsers sign in through a window of the provider, which hands its answer to this page. */
class BrowserAccountSignIn implements AccountSignIn {
  constructor(private readonly windowUrl: string) {}

  async signIn(kind: AccountKind, signal: AbortSignal): Promise<SignedInAccount | undefined> {
    const address = new URL(kind, this.windowUrl);
    address.searchParams.set('scope', scopes[kind].join(' '));
    const opened = window.open(address, 'account', 'popup,width=440,height=640');
    if (opened === null) throw new Error('The browser keeps the sign-in window shut');

    const answer = await answerOf(opened, address.origin, signal);
    opened.close();
    if (answer?.error !== undefined) throw new AccountSignInError(answer.error);
    if (answer?.idToken === undefined) return undefined;
    return { idToken: answer.idToken, email: answer.email };
  }

  /** The window keeps nothing of the person, so there is nothing to leave. */
  async signOut(): Promise<void> {}
}

function answerOf(
  opened: Window,
  provider: string,
  signal: AbortSignal,
): Promise<WindowAnswer | undefined> {
  return new Promise((resolve) => {
    const done = new AbortController();
    const settle = (answer?: WindowAnswer) => {
      done.abort();
      clearInterval(check);
      resolve(answer);
    };
    // Any page may send messages: only what the provider's page says in this window counts.
    const listen = ({ source, origin, data }: MessageEvent<WindowAnswer | undefined>) => {
      if (source !== opened || origin !== provider) return;
      if (data?.type === 'velmora-sign-in') settle(data);
    };
    // The last word of a window can arrive just after it was closed.
    let wasClosed = false;
    const check = setInterval(() => {
      if (wasClosed) settle();
      wasClosed = opened.closed;
    }, closedCheckInterval);
    window.addEventListener('message', listen, { signal: done.signal });
    signal.addEventListener('abort', () => settle(), { signal: done.signal });
  });
}

interface AuthenticationPlugin {
  signInWithApple(options: { scopes: readonly string[] }): Promise<SignInResult>;
  signInWithGoogle(options: { scopes: readonly string[] }): Promise<SignInResult>;
  getIdToken(): Promise<{ token: string }>;
  signOut(): Promise<void>;
}

interface SignInResult {
  readonly user: { readonly email: string | null } | null;
}

const shellAuthentication = registerPlugin<AuthenticationPlugin>('FirebaseAuthentication');

/** The phone's shell has the system's own account choice, which cannot be called off from here. */
class ShellAccountSignIn implements AccountSignIn {
  async signIn(kind: AccountKind): Promise<SignedInAccount | undefined> {
    const options = { scopes: scopes[kind] };
    const { user } = await (kind === 'apple'
      ? shellAuthentication.signInWithApple(options)
      : shellAuthentication.signInWithGoogle(options)
    ).catch(refuse);
    if (user === null) return undefined;
    const { token } = await shellAuthentication.getIdToken();
    return { idToken: token, email: user.email ?? undefined };
  }

  signOut(): Promise<void> {
    return shellAuthentication.signOut();
  }
}

function refuse(error: unknown): never {
  const code = (error as { code?: unknown } | undefined)?.code;
  // The codes come with the name of their service in front: "auth/invalid-credential".
  throw typeof code === 'string' ? new AccountSignInError(code.replace(/^auth\//, '')) : error;
}
