/** Something that components render, and that notifies them of changes. */
export class Observable {
  readonly #observers = new Set<() => void>();
  #version = 0;

  readonly subscribe = (observer: () => void): (() => void) => {
    this.#observers.add(observer);
    return () => this.#observers.delete(observer);
  };

  readonly version = (): number => this.#version;

  changed(): void {
    this.#version += 1;
    for (const observer of [...this.#observers]) observer();
  }
}
