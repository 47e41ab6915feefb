import type { AsyncValue } from './async_value';
import { Node, type NodeHost, type Subscription } from './node';
import { type Listener, type NotifierProvider, type Owner, Provider } from './provider';

export interface Override {
  readonly provider: Provider<unknown>;
  readonly by: Provider<unknown>;
}

export function override<T>(provider: Provider<T>, value: T): Override {
  return {
    provider,
    by: new Provider(() => ({ build: () => value }), { name: provider.name, keepAlive: 'device' }),
  };
}

export function overrideWith<T>(provider: Provider<T>, by: Provider<T>): Override {
  return { provider, by };
}

/**
 * Holds the state of every provider in use.
 *
 * A change marks all dependents as stale. Those with subscribers are then recomputed in the order
 * of their dependencies, and each subscriber is notified once. All others are recomputed when read.
 */
export class Container implements NodeHost {
  readonly #nodes = new Map<Provider<unknown>, Node>();
  readonly #overrides: ReadonlyMap<Provider<unknown>, Provider<unknown>>;
  readonly #unused = new Set<Node>();
  #toNotify = new Set<Node>();
  #building = 0;
  #flushing = false;

  constructor(overrides: readonly Override[] = []) {
    this.#overrides = new Map(overrides.map(({ provider, by }) => [provider, by]));
  }

  read<T>(provider: Provider<T>): T {
    const node = this.node(provider);
    this.disposeLaterIfUnused(node);
    return node.current() as T;
  }

  notifier<N>(provider: NotifierProvider<N, unknown>): N {
    const node = this.node(provider);
    this.disposeLaterIfUnused(node);
    node.current();
    return node.behaviour.notifier as N;
  }

  listen<T>(provider: Provider<T>, listener: Listener<T>): () => void {
    const node = this.node(provider);
    node.current();
    const subscription: Subscription = {
      listener: listener as Listener<unknown>,
      version: node.version,
      value: node.value,
    };
    node.subscriptions.add(subscription);
    return () => {
      node.subscriptions.delete(subscription);
      this.disposeLaterIfUnused(node);
    };
  }

  future<T>(provider: Provider<AsyncValue<T>>): Promise<T> {
    return new Promise((resolve, reject) => {
      const settle = (state: AsyncValue<T>) => {
        if (state.kind === 'loading') return;
        stop();
        if (state.kind === 'data') resolve(state.value);
        else reject(state.error);
      };
      const stop = this.listen(provider, settle);
      settle(this.read(provider));
    });
  }

  invalidate(provider: Provider<unknown>): void {
    this.#nodes.get(provider)?.invalidate();
  }

  personLeaves(): void {
    this.#reset(() => this.#keptFor(['person', 'guest']), { isKept: false });
  }

  personComes({ isNewAccount }: { readonly isNewAccount: boolean }): void {
    const ending = () => {
      const lasting = new Set(this.#keptFor(isNewAccount ? ['device', 'guest'] : ['device']));
      // What they watch is kept too: rebuilding it would rebuild them.
      for (const node of lasting) {
        for (const watched of node.watched) if (watched.keptFor === undefined) lasting.add(watched);
      }
      return [...this.#nodes.values()].filter((node) => !lasting.has(node));
    };
    this.#reset(ending, { isKept: true });
  }

  /** Disposes every provider, for instance at the end of a test. */
  dispose(): void {
    for (const node of [...this.#nodes.values()]) node.dispose();
    this.#nodes.clear();
    this.#unused.clear();
  }

  node(provider: Provider<unknown>): Node {
    let node = this.#nodes.get(provider);
    if (node === undefined) {
      const source = this.#overrides.get(provider) ?? provider;
      node = new Node(this, provider.name, source.keptFor, source.createBehaviour());
      node.forget = () => this.#nodes.delete(provider);
      this.#nodes.set(provider, node);
    }
    return node;
  }

  changed(node: Node): void {
    this.#markStale(node);
    this.#flush();
  }

  buildStarts(): void {
    this.#building += 1;
  }

  /** A change made during a build is announced only after that build. */
  buildEnds(): void {
    this.#building -= 1;
    if (this.#toNotify.size > 0) this.#flush();
  }

  disposeLaterIfUnused(node: Node): void {
    if (!node.isUnused || this.#unused.has(node)) return;
    if (this.#unused.size === 0) setTimeout(() => this.#disposeUnused(), 0);
    this.#unused.add(node);
  }

  #keptFor(owners: readonly Owner[]): Node[] {
    return [...this.#nodes.values()].filter(({ keptFor }) => keptFor && owners.includes(keptFor));
  }

  /** All builds end before the first new one starts, so that no old state leaks into the new. */
  #reset(ending: () => readonly Node[], options: { readonly isKept: boolean }): void {
    this.buildStarts();
    for (const node of ending()) node.endBuild();
    // Computed again: callbacks that ran above may have created further nodes.
    for (const node of ending()) node.reset(options);
    this.buildEnds();
  }

  #disposeUnused(): void {
    for (const node of this.#unused) {
      // Disposing one can leave those that it watched unused: they join the set during this loop.
      if (node.isUnused) node.dispose();
    }
    this.#unused.clear();
  }

  #markStale(changed: Node): void {
    const open = [changed];
    for (let node = open.pop(); node !== undefined; node = open.pop()) {
      if (node.subscriptions.size > 0) this.#toNotify.add(node);
      for (const dependent of node.dependents) {
        if (dependent.stale) continue;
        dependent.stale = true;
        open.push(dependent);
      }
    }
  }

  #flush(): void {
    if (this.#flushing || this.#building > 0) return;
    this.#flushing = true;
    try {
      while (this.#toNotify.size > 0) {
        const nodes = [...this.#toNotify].sort((a, b) => a.depth - b.depth);
        this.#toNotify = new Set();
        for (const node of nodes) node.notify();
      }
    } finally {
      this.#flushing = false;
    }
  }
}
