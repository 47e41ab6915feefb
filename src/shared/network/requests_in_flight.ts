type Key = string | number;

/**
 * Keeps one request in flight for a key, where two could overtake each other or the second would
 * undo the first. What comes meanwhile is dropped or waits, as each caller asks.
 */
export class RequestsInFlight {
  readonly #last = new Map<Key, Promise<unknown>>();

  has(key: Key): boolean {
    return this.#last.has(key);
  }

  /** Sends and gives nothing while another request is in flight for the key. */
  sendOrDrop<T>(key: Key, send: () => Promise<T>): Promise<T> | undefined {
    return this.has(key) ? undefined : this.sendInTurn(key, send);
  }

  /** Sends once all earlier requests for the key have ended, also those that failed. */
  async sendInTurn<T>(key: Key, send: () => Promise<T>): Promise<T> {
    const before = this.#last.get(key);
    const request = before === undefined ? send() : before.then(send, send);
    this.#last.set(key, request);
    try {
      return await request;
    } finally {
      if (this.#last.get(key) === request) this.#last.delete(key);
    }
  }
}
