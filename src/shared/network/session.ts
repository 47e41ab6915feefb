import { exclusively } from '@/platform/exclusive';
import { apiHostProvider } from '@/shared/config/hosts';
import { textAt } from '@/shared/model/json';
import { secureStoreProvider } from '@/shared/services/device_providers';
import { Notifier, notifierProvider, type Ref, stateProvider } from '@/state';
import { type HttpAnswer, jsonOf } from './http_answer';
import { send } from './send';

/** The session's tokens; each is empty when there is none. */
export interface AppCredential {
  readonly access: string;
  readonly refresh: string;
}

export const signedOut: AppCredential = { access: '', refresh: '' };

/** The tokens that a sign-in or a renewal is answered with. */
export function readTokens(answer: HttpAnswer): AppCredential {
  const json = jsonOf(answer);
  return { access: textAt(json, 'access'), refresh: textAt(json, 'refresh') };
}

/** What the backend is sent for a token that is missing; it refuses it like an expired one. */
const missingToken = 'null';

/**
 * The one session of the client. The secure store holds it; the state is what was last read from
 * or written to the store. All requests take their tokens from here and have them renewed here.
 */
class CurrentCredential extends Notifier<AppCredential> {
  #changes = 0;
  #loading: Promise<AppCredential> | undefined;
  #renewal: Promise<number> | undefined;

  override build(): AppCredential {
    return signedOut;
  }

  /** The stored tokens: another tab may have signed in or renewed them since the last time. */
  load(): Promise<AppCredential> {
    this.#loading ??= this.#read().finally(() => {
      this.#loading = undefined;
    });
    return this.#loading;
  }

  async #read(): Promise<AppCredential> {
    const store = this.ref.read(secureStoreProvider);
    const changes = this.#changes;
    const [refresh = '', access = ''] = await Promise.all([
      store.read('refresh'),
      store.read('access'),
    ]);
    const isNews = access !== this.state.access || refresh !== this.state.refresh;
    // A change made meanwhile is newer than what was read.
    if (isNews && changes === this.#changes) this.state = { access, refresh };
    return this.state;
  }

  /** Takes effect at once and completes when it is stored. An empty token is deleted. */
  async setCredential(change: Partial<AppCredential>): Promise<void> {
    this.#changes += 1;
    // What comes from now on belongs to this session and must not wait for another one's renewal.
    this.#renewal = undefined;
    this.state = { ...this.state, ...change };
    const store = this.ref.read(secureStoreProvider);
    const write = (key: keyof AppCredential) => {
      const token = change[key];
      if (token === undefined) return;
      return token === '' ? store.delete(key) : store.write(key, token);
    };
    await Promise.all([write('refresh'), write('access')]);
  }

  /**
   * Gets new tokens and gives the status of the backend's answer: 200 once they are stored, 401
   * when the session is over. A refresh token is good for one refresh only, so all who come while
   * one is under way share it, and whoever was refused a token that has been replaced since needs
   * none.
   */
  renew(refused?: string): Promise<number> {
    if (this.#renewal === undefined) {
      const renewal = exclusively('velmora.session', () => this.#requestTokens(refused));
      this.#renewal = renewal;
      const end = () => {
        if (this.#renewal === renewal) this.#renewal = undefined;
      };
      renewal.then(end, end);
    }
    return this.#renewal;
  }

  async #requestTokens(refused: string | undefined): Promise<number> {
    const { access, refresh } = await this.#read();
    if (refused !== undefined && access !== '' && access !== refused) return 200;

    const answer = await send(`${this.ref.read(apiHostProvider)}/api/token/refresh/`, {
      method: 'POST',
      form: { refresh: refresh || missingToken },
    });
    if (answer.statusCode !== 200) return answer.statusCode;
    const tokens = readTokens(answer);
    // Who signed out or changed the account meanwhile must not get the old session back.
    if ((await this.#read()).refresh !== refresh) return 401;
    await this.setCredential(tokens);
    return 200;
  }
}

export const currentCredentialProvider = notifierProvider(() => new CurrentCredential(), {
  name: 'currentCredentialProvider',
  keepAlive: 'device',
});

/** The access token as the direct requests send it. */
export const accessTokenProvider = stateProvider(
  (ref) => ref.watch(currentCredentialProvider).access,
  { name: 'accessTokenProvider', keepAlive: 'device' },
);

const refreshTokenProvider = stateProvider((ref) => ref.watch(currentCredentialProvider).refresh, {
  name: 'refreshTokenProvider',
  keepAlive: 'device',
});

/** Brings the two token providers up to date; each direct request starts with it. */
export async function getToken(ref: Ref): Promise<void> {
  const { access, refresh } = await ref.notifier(currentCredentialProvider).load();
  ref.notifier(refreshTokenProvider).set(refresh || missingToken);
  ref.notifier(accessTokenProvider).set(access || missingToken);
}

export function saveToken(ref: Ref, refresh: string, access: string): Promise<void> {
  return ref.notifier(currentCredentialProvider).setCredential({ refresh, access });
}

/**
 * The token providers follow the session, so saving tokens sets them too.
 * @public
 * @alias
 */
export const saveAndSetToken = saveToken;

export function removeAccessToken(ref: Ref): void {
  void ref.notifier(currentCredentialProvider).setCredential({ access: '' });
}

export function removeRefreshToken(ref: Ref): void {
  void ref.notifier(currentCredentialProvider).setCredential({ refresh: '' });
}

/** Renews the session: 0 when it goes on, 1 when it is over, -1 when the backend doesn't say. */
export async function refreshTokenCheck(ref: Ref): Promise<0 | 1 | -1> {
  const statusCode = await ref.notifier(currentCredentialProvider).renew();
  if (statusCode === 200) return 0;
  return statusCode === 401 ? 1 : -1;
}
