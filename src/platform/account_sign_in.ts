import { registerPlugin } from '@capacitor/core';
import { hasPlugin, inShell } from './shell';

export type AccountKind = 'apple' | 'google';

/** A person who has signed in with a Google or Apple account. */
export interface SignedInAccount {
  /** The backend exchanges it for a session. */
  readonly idToken: string;
  /** Undefined if the person doesn't share it. */
  readonly email: string | undefined;
}

export interface AccountSignIn {
  /**
   * Resolves with the chosen account; with undefined if the person cancels or the signal aborts.
   */
  signIn(kind: AccountKind, signal: AbortSignal): Promise<SignedInAccount | undefined>;
  signOut(): Promise<void>;
}

/** The provider has refused the sign-in, with a code such as "invalid-credential". */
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

/** In milliseconds. A window doesn't report that it was closed, so it is polled. */
const closedCheckInterval = 300;

/** In a browser, the provider's page opens in a window and posts its answer to this page. */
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

  /** The window keeps no session, so there is nothing to end. */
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
    // Any page may post messages: only those of the provider's page in this window count.
    const listen = ({ source, origin, data }: MessageEvent<WindowAnswer | undefined>) => {
      if (source !== opened || origin !== provider) return;
      if (data?.type === 'velmora-sign-in') settle(data);
    };
    // The window's last message can arrive just after it has closed.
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
  signInWithGoogle(): Promise<SignInResult>;
  getIdToken(): Promise<{ token: string }>;
  signOut(): Promise<void>;
}

interface SignInResult {
  readonly user: { readonly email: string | null } | null;
}

const shellAuthentication = registerPlugin<AuthenticationPlugin>('FirebaseAuthentication');

/**
 * In the phone's shell the system shows its own account picker. It can't be closed from here: what
 * is chosen there after the signal has aborted is ignored.
 */
class ShellAccountSignIn implements AccountSignIn {
  signIn(kind: AccountKind, signal: AbortSignal): Promise<SignedInAccount | undefined> {
    const givenUp = new Promise<undefined>((done) => {
      signal.addEventListener('abort', () => done(undefined));
    });
    return Promise.race([this.#choose(kind), givenUp]);
  }

  async #choose(kind: AccountKind): Promise<SignedInAccount | undefined> {
    // Google always shares the profile and the email. If they are named, Android also asks the person
    // for lasting access to their account.
    const { user } = await (kind === 'apple'
      ? shellAuthentication.signInWithApple({ scopes: scopes.apple })
      : shellAuthentication.signInWithGoogle()
    ).catch(refuse);
    if (user === null) return undefined;
    const { token } = await shellAuthentication.getIdToken();
    return { idToken: token, email: user.email ?? undefined };
  }

  async signOut(): Promise<void> {
    if (hasPlugin('FirebaseAuthentication')) await shellAuthentication.signOut();
  }
}

function refuse(error: unknown): never {
  // Only the provider's own codes begin like this: "auth/invalid-credential".
  const [, code] = /^auth\/(.+)/.exec(String(Object(error).code)) ?? [];
  throw code === undefined ? error : new AccountSignInError(code);
}
