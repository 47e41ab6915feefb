import type { Result } from '@/shared/domain/result';

/**
 * Reads something that can change meanwhile. An answer that is older than a change made here, or
 * than the answer to a later read, is not returned: the request is sent again.
 */
export class FreshReads {
  #sent = 0;
  /** The last read whose answer may be older than what is known. */
  #outdated = 0;

  async read<T>(request: () => Promise<Result<T>>): Promise<Result<T>> {
    this.#sent += 1;
    const turn = this.#sent;
    const answer = await request();
    if (turn <= this.#outdated) return this.read(request);
    if (answer.ok) this.#outdated = turn;
    return answer;
  }

  /** Call it with every change that is applied to what was read. */
  outdate(): void {
    this.#outdated = this.#sent;
  }
}
