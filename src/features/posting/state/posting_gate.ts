import { delay } from '@/shared/utils/delay';
import { provider } from '@/state';

const pause = 3000;

/** Allows one post every three seconds. */
class PostingGate {
  #isOpen = true;

  /** Resolves after the pause or `send`, whichever is later. Undefined while the gate is closed. */
  async pass<T>(send: () => Promise<T>): Promise<T | undefined> {
    if (!this.#isOpen) return undefined;
    this.#isOpen = false;
    const reopened = delay(pause).then(() => {
      this.#isOpen = true;
    });
    try {
      return await send();
    } finally {
      await reopened;
    }
  }
}

export const postingGateProvider = provider(() => new PostingGate(), {
  name: 'postingGateProvider',
  keepAlive: 'device',
});
