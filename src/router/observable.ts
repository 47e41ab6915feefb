/** Something that screens draw and that tells them when to draw it again. */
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
