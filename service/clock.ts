export const HOUR = 60 * 60 * 1000;
export const DAY = 24 * HOUR;

/** The service's time. All rules use this clock, so a test can skip a week at once. */
export class Clock {
  private offset = 0;
  private readonly waiting = new Set<{ at: number; run: () => void; timer?: NodeJS.Timeout }>();

  now(): number {
    return Date.now() + this.offset;
  }

  date(): Date {
    return new Date(this.now());
  }

  moveTo(time: number): void {
    this.offset = time - Date.now();
    for (const entry of [...this.waiting].sort((a, b) => a.at - b.at)) this.schedule(entry);
  }

  advance(milliseconds: number): void {
    this.moveTo(this.now() + milliseconds);
  }

  /** Runs a callback when this clock reaches the given time, also if it is moved there. */
  after(milliseconds: number, run: () => void): void {
    const entry = { at: this.now() + milliseconds, run };
    this.waiting.add(entry);
    this.schedule(entry);
  }

  stop(): void {
    for (const entry of this.waiting) clearTimeout(entry.timer);
    this.waiting.clear();
  }

  private schedule(entry: { at: number; run: () => void; timer?: NodeJS.Timeout }): void {
    clearTimeout(entry.timer);
    const rest = entry.at - this.now();
    if (rest > 0) {
      // A timer can wait at most 2^31 ms. A longer wait is scheduled again when that has passed.
      entry.timer = setTimeout(() => this.schedule(entry), Math.min(rest, 2 ** 31 - 1)).unref();
      return;
    }
    this.waiting.delete(entry);
    entry.run();
  }
}
