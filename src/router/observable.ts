import { Listeners } from '@/platform/listeners';

/** Something that components render, and that notifies them of changes. */
export class Observable {
  readonly #observers = new Listeners<void>();
  #version = 0;

  readonly subscribe = (observer: () => void): (() => void) => this.#observers.add(observer);

  readonly version = (): number => this.#version;

  changed(): void {
    this.#version += 1;
    this.#observers.emit();
  }
}
