import { provider } from '@/state';
import { RequestsInFlight } from './requests_in_flight';

/**
 * The edits that are being saved, by a key for what they change. A form that is opened meanwhile
 * starts with them, and its own save follows theirs: it would undo them, or they it.
 */
class EditsInFlight {
  readonly #last = new Map<string, object>();

  constructor(private readonly requests: RequestsInFlight) {}

  /** The edit may be of one part only, while another part is still being saved. */
  async save<T>(key: string, edit: object, send: () => Promise<T>): Promise<T> {
    const latest = { ...this.#last.get(key), ...edit };
    this.#last.set(key, latest);
    try {
      return await this.requests.sendInTurn(key, send);
    } finally {
      if (this.#last.get(key) === latest) this.#last.delete(key);
    }
  }

  /** What the form starts with: the saved values, changed by an edit that is still on its way. */
  appliedTo<T extends object>(key: string, saved: T): T {
    return { ...saved, ...this.#last.get(key) };
  }
}

export const editsInFlightProvider = provider(
  (ref) => new EditsInFlight(new RequestsInFlight(ref)),
  { name: 'editsInFlightProvider', keepAlive: true },
);
