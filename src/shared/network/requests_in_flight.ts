import { AppException } from '@/shared/domain/app_exception';
import { delay, patience } from '@/shared/utils/delay';
import { provider, type Ref } from '@/state';
import { whileSamePerson } from './same_person';

type Key = string | number;

/**
 * In milliseconds. A request that is never answered must not stop those after it for good. `makeOnce`
 * waits no longer either: the next change would get the answer to the one before it.
 */
export const longestTurn = 120_000;

/**
 * Keeps one request in flight per key, where two would race or the second would undo the first.
 * Depending on the method, a request made meanwhile is dropped or queued.
 */
export class RequestsInFlight {
  readonly #last = new Map<Key, { readonly request: Promise<unknown>; readonly start: number }>();

  constructor(private readonly ref: Ref) {}

  has(key: Key): boolean {
    return this.#last.has(key);
  }

  /**
   * Returns undefined, without sending, while another request for the key is in flight. Throws if
   * that has been unanswered for long, so that its user is told why nothing happens.
   */
  sendOrDrop<T>(key: Key, send: () => Promise<T>): Promise<T> | undefined {
    const before = this.#last.get(key);
    if (before === undefined) return this.sendInTurn(key, send);
    if (performance.now() - before.start < patience) return undefined;
    return Promise.reject(AppException.fromRawException(`Still unanswered: ${key}`));
  }

  /**
   * Sends once the request before it has ended, even if it failed, or has taken too long. `send` can
   * ask after each `await` whether it is still the last one.
   */
  async sendInTurn<T>(key: Key, send: (isLast: () => boolean) => Promise<T>): Promise<T> {
    const before = this.#last.get(key);
    const asSamePerson = whileSamePerson(this.ref);
    const turn = before && Promise.race([before.request, asSamePerson(delay(longestTurn))]);
    const isLast = () => this.#last.get(key)?.request === request;
    const start = () => send(isLast);
    const request: Promise<T> = turn ? turn.then(start, start) : start();
    this.#last.set(key, { request, start: performance.now() });
    try {
      return await request;
    } finally {
      if (isLast()) this.#last.delete(key);
    }
  }
}

/** The signed-in person's, from whichever screen they are sent. The key also says what is sent. */
export const requestsInFlightProvider = provider((ref) => new RequestsInFlight(ref), {
  name: 'requestsInFlightProvider',
  keepAlive: true,
});
