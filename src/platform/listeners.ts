export type Unsubscribe = () => void;

export class Listeners<Value> {
  readonly #listeners = new Set<(value: Value) => void>();

  get isEmpty(): boolean {
    return this.#listeners.size === 0;
  }

  add(listener: (value: Value) => void): Unsubscribe {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  emit(value: Value): void {
    for (const listener of [...this.#listeners]) listener(value);
  }
}

/** Delivers asynchronously, to those who were subscribed at the time of the event and still are. */
export class DeferredListeners<Value> extends Listeners<Value> {
  override add(listener: (value: Value) => void): Unsubscribe {
    let isListening = true;
    const stop = super.add((value) => {
      queueMicrotask(() => {
        if (isListening) listener(value);
      });
    });
    return () => {
      isListening = false;
      stop();
    };
  }
}
