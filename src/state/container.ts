import type { AsyncValue } from './async_value';
import { futureOf } from './future';
import {
  type AsyncProvider,
  type Behaviour,
  type BuildRef,
  type Cell,
  type Listener,
  type NotifierProvider,
  Provider,
  type Ref,
} from './provider';

export interface Override {
  readonly provider: Provider<unknown>;
  readonly by: Provider<unknown>;
}

export function override<T>(provider: Provider<T>, value: T): Override {
  return {
    provider,
    by: new Provider(() => ({ build: () => value }), { name: provider.name, keepAlive: true }),
  };
}

export function overrideWith<T>(provider: Provider<T>, by: Provider<T>): Override {
  return { provider, by };
}

/**
 * Holds the state of every provider in use.
 *
 * A change marks all that depends on it as stale; whoever has listeners is then brought up to date
 * in the order of dependency and told once. Everything else is brought up to date when it is read.
 */
export class Container implements Ref {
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
    const node = this.#nodes.get(provider);
    if (node === undefined) return;
    node.mustBuild = true;
    this.#markStale(node);
    this.#flush();
  }

  /** Ends every provider, as when a test is over. */
  dispose(): void {
    for (const node of [...this.#nodes.values()]) node.dispose();
    this.#nodes.clear();
    this.#unused.clear();
  }

  node(provider: Provider<unknown>): Node {
    let node = this.#nodes.get(provider);
    if (node === undefined) {
      const source = this.#overrides.get(provider) ?? provider;
      node = new Node(this, provider.name, source.keepAlive, source.createBehaviour());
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

  /** State that a build changed is announced only once the build is over. */
  buildEnds(): void {
    this.#building -= 1;
    if (this.#toNotify.size > 0) this.#flush();
  }

  disposeLaterIfUnused(node: Node): void {
    if (!node.isUnused || this.#unused.has(node)) return;
    if (this.#unused.size === 0) setTimeout(() => this.#disposeUnused(), 0);
    this.#unused.add(node);
  }

  #disposeUnused(): void {
    for (const node of this.#unused) {
      // Disposing one can leave the ones it watched unused: they join the set and its loop.
      if (node.isUnused) node.dispose();
    }
    this.#unused.clear();
  }

  #markStale(changed: Node): void {
    const open = [changed];
    for (let node = open.pop(); node !== undefined; node = open.pop()) {
      if (node.subscriptions.size > 0 || node.behaviour.eager) this.#toNotify.add(node);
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

interface Subscription {
  readonly listener: Listener<unknown>;
  version: number;
  value: unknown;
}

/** A provider's place in the container. Types end at the container's own methods. */
class Node implements Cell<unknown> {
  value: unknown;
  ref!: BuildRef;
  disposed = false;
  /** Counts the values, so that a dependent can tell whether what it saw still holds. */
  version = 0;
  depth = 0;
  stale = false;
  mustBuild = true;
  forget = () => {};
  readonly dependents = new Set<Node>();
  readonly subscriptions = new Set<Subscription>();
  #dependencies = new Map<Node, number>();
  #onDispose: (() => void)[] = [];
  #failure: { readonly error: unknown } | undefined;
  #isBuilding = false;

  constructor(
    private readonly container: Container,
    readonly name: string,
    private readonly keepAlive: boolean,
    readonly behaviour: Behaviour<unknown>,
  ) {}

  get isUnused(): boolean {
    return (
      !this.keepAlive &&
      !this.disposed &&
      this.dependents.size === 0 &&
      this.subscriptions.size === 0
    );
  }

  current(): unknown {
    this.bringUpToDate();
    if (this.#failure !== undefined) throw this.#failure.error;
    return this.value;
  }

  set(value: unknown): void {
    if (this.disposed || (Object.is(value, this.value) && this.#failure === undefined)) return;
    this.value = value;
    this.#failure = undefined;
    this.version += 1;
    if (!this.#isBuilding) this.container.changed(this);
  }

  notify(): void {
    if (this.disposed) return;
    this.bringUpToDate();
    for (const subscription of [...this.subscriptions]) {
      if (subscription.version === this.version || !this.subscriptions.has(subscription)) continue;
      const previous = subscription.value;
      subscription.version = this.version;
      subscription.value = this.value;
      try {
        subscription.listener(this.value, previous);
      } catch (error) {
        // One listener's fault must not keep the others from hearing of the change.
        reportError(error);
      }
    }
  }

  bringUpToDate(): void {
    if (this.#isBuilding) throw new Error(`${this.name} depends on itself`);
    if (!this.mustBuild && this.stale) this.mustBuild = this.#dependenciesChanged();
    this.stale = false;
    if (this.mustBuild) this.#build();
  }

  dispose(): void {
    this.#endBuild();
    this.disposed = true;
    for (const dependency of this.#dependencies.keys()) this.#unwatch(dependency);
    this.#dependencies.clear();
    this.forget();
  }

  #dependenciesChanged(): boolean {
    for (const [dependency, version] of this.#dependencies) {
      dependency.bringUpToDate();
      if (dependency.version !== version) return true;
    }
    return false;
  }

  #build(): void {
    this.#endBuild();
    const before = this.#dependencies;
    this.#dependencies = new Map();
    this.mustBuild = false;
    this.ref = this.#createRef();
    this.#isBuilding = true;
    this.container.buildStarts();
    try {
      const value = this.behaviour.build(this);
      if (!Object.is(value, this.value) || this.#failure !== undefined || this.version === 0) {
        this.value = value;
        this.#failure = undefined;
        this.version += 1;
      }
    } catch (error) {
      this.#failure = { error };
      this.version += 1;
    }
    this.#isBuilding = false;
    this.container.buildEnds();
    for (const dependency of before.keys()) {
      if (!this.#dependencies.has(dependency)) this.#unwatch(dependency);
    }
  }

  #endBuild(): void {
    const callbacks = this.#onDispose;
    this.#onDispose = [];
    for (const callback of callbacks) {
      try {
        callback();
      } catch (error) {
        reportError(error);
      }
    }
  }

  #unwatch(dependency: Node): void {
    dependency.dependents.delete(this);
    this.container.disposeLaterIfUnused(dependency);
  }

  #watch<V>(provider: Provider<V>): V {
    const dependency = this.container.node(provider);
    dependency.dependents.add(this);
    try {
      return dependency.current() as V;
    } finally {
      this.depth = Math.max(this.depth, dependency.depth + 1);
      if (!this.#dependencies.has(dependency))
        this.#dependencies.set(dependency, dependency.version);
    }
  }

  /** One for each build: what an earlier build still does with its own adds no dependencies. */
  #createRef(): BuildRef {
    const { container } = this;
    const isCurrent = () => !this.disposed && this.ref === ref;
    const watch = <V>(provider: Provider<V>) =>
      isCurrent() ? this.#watch(provider) : container.read(provider);
    const ref: BuildRef = {
      watch,
      watchFuture: <V>(provider: AsyncProvider<V>) => watch(futureOf(provider)),
      read: (provider) => container.read(provider),
      notifier: (provider) => container.notifier(provider),
      future: (provider) => container.future(provider),
      listen: (provider, listener) => {
        const stop = container.listen(provider, listener);
        ref.onDispose(stop);
        return stop;
      },
      invalidate: (provider) => container.invalidate(provider),
      onDispose: (callback) => {
        if (isCurrent()) this.#onDispose.push(callback);
        else callback();
      },
      invalidateSelf: () => {
        if (!isCurrent()) return;
        this.mustBuild = true;
        this.container.changed(this);
      },
    };
    return ref;
  }
}

function reportError(error: unknown): void {
  if (typeof globalThis.reportError === 'function') globalThis.reportError(error);
  else
    queueMicrotask(() => {
      throw error;
    });
}
