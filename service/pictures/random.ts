/*
 * Hashes a seed text into a 32-bit state and scrambles it anew for each number, so results depend
 * on the seed and on how many draws came before, including those by other users of the same
 * instance.
 */
import { createHash } from 'node:crypto';

/** Pseudo-random numbers, the same for the same seed. */
export class Random {
  private state: number;

  constructor(seed: string) {
    this.state = createHash('sha256').update(seed).digest().readUInt32BE();
  }

  /** From 0 (inclusive) to 1 (exclusive). */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the value unsigned, so the division by 2 to the power of 32 stays below 1 and
    // `pick` can't run past the end of its list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  between(from: number, to: number): number {
    return from + this.next() * (to - from);
  }

  pick<T>(values: readonly T[]): T {
    const value = values[Math.floor(this.next() * values.length)];
    // An empty list ends here, and so does a picked entry that is itself undefined.
    if (value === undefined) throw new Error('Nothing to pick from');
    return value;
  }
}
