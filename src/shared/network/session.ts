import { exclusively } from '@/platform/exclusive';
import { apiHostProvider } from '@/shared/config/hosts';
import { textAt } from '@/shared/model/json';
import { secureStoreProvider } from '@/shared/services/device_providers';
import { Notifier, notifierProvider, type Ref, stateProvider } from '@/state';
import { type HttpAnswer, jsonOf } from './http_answer';
import { send } from './send';

/** The session's tokens. Each is "" if there is none. */
export interface AppCredential {
  readonly access: string;
  readonly refresh: string;
}

export const signedOut: AppCredential = { access: '', refresh: '' };

/** Reads the tokens from the answer to a log-in or a renewal. */
export function readTokens(answer: HttpAnswer): AppCredential {
  const json = jsonOf(answer);
  return { access: textAt(json, 'access'), refresh: textAt(json, 'refresh') };
}

/** Sent in place of a missing token. The backend refuses it like an expired one. */
const missingToken = 'null';

/**
 * The client's one session. The secure store is the source of truth, and this state is a cache of
 * it. All requests take their tokens from here, and renew them here.
 */
class CurrentCredential extends Notifier<AppCredential> {
  #changes = 0;
  #loading: Promise<AppCredential> | undefined;
  #renewal: Promise<number> | undefined;

  override build(): AppCredential {
    return signedOut;
  }

  /** Reads the stored tokens, since another tab may have logged in or renewed them. */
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
    // A change that was made during the read is newer.
    if (isNews && changes === this.#changes) this.state = { access, refresh };
    return this.state;
  }

  /** Changes the state at once, and resolves when the tokens are stored. "" deletes a token. */
  async setCredential(change: Partial<AppCredential>): Promise<void> {
    this.#changes += 1;
    // Requests from now on belong to the new session and must not wait for the old one's renewal.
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
   * Fetches new tokens and resolves with the status of the backend's answer: 200 once they are
   * stored, 401 if the session is over. Each renewal replaces the refresh token, so concurrent calls
   * share one request, and none is sent if the refused token has been replaced in the meantime.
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
    // After a logout or a change of account, the old session must not come back.
    if ((await this.#read()).refresh !== refresh) return 401;
    await this.setCredential(tokens);
    return 200;
  }
}

export const currentCredentialProvider = notifierProvider(() => new CurrentCredential(), {
  name: 'currentCredentialProvider',
  keepAlive: 'device',
});

/** The access token that direct requests send. */
export const accessTokenProvider = stateProvider(
  (ref) => ref.watch(currentCredentialProvider).access,
  { name: 'accessTokenProvider', keepAlive: 'device' },
);

const refreshTokenProvider = stateProvider((ref) => ref.watch(currentCredentialProvider).refresh, {
  name: 'refreshTokenProvider',
  keepAlive: 'device',
});

/**
 * Returns no token: loads the stored ones into the two token providers, before a direct request.
 */
export async function getToken(ref: Ref): Promise<void> {
  const { access, refresh } = await ref.notifier(currentCredentialProvider).load();
  ref.notifier(refreshTokenProvider).set(refresh || missingToken);
  ref.notifier(accessTokenProvider).set(access || missingToken);
}

export function saveToken(ref: Ref, refresh: string, access: string): Promise<void> {
  return ref.notifier(currentCredentialProvider).setCredential({ refresh, access });
}

/**
 * The same as `saveToken`, which also updates the token providers: they follow the session.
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

/** Renews the session. Returns 0 if it goes on, 1 if it is over, -1 if the backend doesn't say. */
export async function refreshTokenCheck(ref: Ref): Promise<0 | 1 | -1> {
  const statusCode = await ref.notifier(currentCredentialProvider).renew();
  if (statusCode === 200) return 0;
  return statusCode === 401 ? 1 : -1;
}
