/*
 * Caches one provider's value and finds out when it must be built again. Changes only spread stale
 * marks, through the container; values are pulled by `bringUpToDate`, which first updates the
 * dependencies and builds only if a version differs from the one read. While a build runs, its
 * `ref` links the node with each one it watches, in both directions. The build's cell also stands
 * for its lifetime: once `endBuild` clears it, late writes are ignored.
 */
import type { Behaviour, BuildRef, Cell, Listener, Owner, Provider, Ref } from './provider';

/** What a node needs from its container. */
export interface NodeHost extends Ref {
  node(provider: Provider<unknown>): Node;
  changed(node: Node): void;
  buildStarts(): void;
  buildEnds(): void;
  disposeLaterIfUnused(node: Node): void;
}

export interface Subscription {
  readonly listener: Listener<unknown>;
  /**
   * The version and value the listener last knew, which decide whether it is called and what it
   * gets as previous value.
   */
  version: number;
  value: unknown;
}

/** A provider's state in the container. Untyped: the container's own methods add the types. */
export class Node {
  value: unknown;
  disposed = false;
  /** Bumped with each value, so that a dependent can tell whether it has read the current one. */
  version = 0;
  /**
   * Greater than the depth of each node watched so far, and never lowered. The container notifies
   * in rising order.
   */
  depth = 0;
  /**
   * Something below may have changed, so versions must be compared. `mustBuild` skips that
   * comparison.
   */
  stale = false;
  mustBuild = true;
  forget = () => {};
  readonly dependents = new Set<Node>();
  readonly subscriptions = new Set<Subscription>();
  #dependencies = new Map<Node, number>();
  /** The current build's; undefined between two builds. */
  #cell: Cell<unknown> | undefined;
  #onDispose: (() => void)[] = [];
  #failure: { readonly error: unknown } | undefined;
  #isBuilding = false;
  #isKept = true;
  /**
   * False from a reset until the next cell is created, so that just that one build starts without
   * the old value.
   */
  #passesValueOn = true;

  constructor(
    private readonly container: NodeHost,
    readonly name: string,
    readonly keptFor: Owner | undefined,
    readonly behaviour: Behaviour<unknown>,
  ) {}

  get isUnused(): boolean {
    // A disposed node doesn't count as unused, which keeps the container from disposing it twice.
    if (this.disposed || (this.keptFor !== undefined && this.#isKept)) return false;
    return this.dependents.size === 0 && this.subscriptions.size === 0;
  }

  get watched(): Iterable<Node> {
    return this.#dependencies.keys();
  }

  current(): unknown {
    this.bringUpToDate();
    if (this.#failure !== undefined) throw this.#failure.error;
    return this.value;
  }

  endBuild(): void {
    // Cleared before the callbacks run, so that what they write to the old cell has no effect.
    this.#cell = undefined;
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

  invalidate(): void {
    this.endBuild();
    this.mustBuild = true;
    this.container.changed(this);
  }

  /**
   * An invalidation that also drops the last value. After a logout the closing screens may cause
   * another build: it is not kept alive, and is disposed with them.
   */
  reset({ isKept }: { readonly isKept: boolean }): void {
    this.#isKept = isKept;
    this.#passesValueOn = false;
    this.invalidate();
    if (this.isUnused && this.keptFor !== undefined) this.dispose();
  }

  notify(): void {
    if (this.disposed) return;
    this.bringUpToDate();
    for (const subscription of [...this.subscriptions]) {
      // Skips listeners that already know this version, and those that an earlier listener in this
      // round has removed.
      if (subscription.version === this.version || !this.subscriptions.has(subscription)) continue;
      const previous = subscription.value;
      subscription.version = this.version;
      subscription.value = this.value;
      try {
        subscription.listener(this.value, previous);
      } catch (error) {
        // An error in one listener must not keep the others from being notified.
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
    this.endBuild();
    this.disposed = true;
    for (const dependency of this.#dependencies.keys()) this.#unwatch(dependency);
    this.#dependencies.clear();
    this.forget();
  }

  #set(value: unknown): void {
    // After a failure even an equal value counts as new, so that dependents learn that the error
    // is gone.
    if (Object.is(value, this.value) && this.#failure === undefined) return;
    this.value = value;
    this.#failure = undefined;
    this.version += 1;
    // Within a build the higher version is enough: whoever asked for the build compares it.
    if (!this.#isBuilding) this.container.changed(this);
  }

  #dependenciesChanged(): boolean {
    for (const [dependency, version] of this.#dependencies) {
      dependency.bringUpToDate();
      // Stops at the first difference, as the new build may no longer watch the rest.
      if (dependency.version !== version) return true;
    }
    return false;
  }

  #build(): void {
    this.endBuild();
    const before = this.#dependencies;
    this.#dependencies = new Map();
    // Reset before the build runs, so that an invalidation during it still leads to another one.
    this.mustBuild = false;
    const cell = this.#createCell();
    this.#cell = cell;
    this.#passesValueOn = true;
    this.#isBuilding = true;
    this.container.buildStarts();
    try {
      const value = this.behaviour.build(cell);
      cell.set(value);
      // A build that was invalidated while it ran still returns a value to its reader.
      this.#set(value);
    } catch (error) {
      this.#failure = { error };
      this.version += 1;
    }
    this.#isBuilding = false;
    this.container.buildEnds();
    // Old links are cut only now, so a dependency that is watched again never looks unused in
    // between.
    for (const dependency of before.keys()) {
      if (!this.#dependencies.has(dependency)) this.#unwatch(dependency);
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
      // Keeps the version of the first read. If the dependency changes later in the same build,
      // the versions differ and the node is built again.
      if (!this.#dependencies.has(dependency))
        this.#dependencies.set(dependency, dependency.version);
    }
  }

  /** One for each build. Once that has ended, writing to its cell no longer changes this node. */
  #createCell(): Cell<unknown> {
    const isCurrent = (): boolean => this.#cell === cell;
    const cell = {
      value: this.#passesValueOn ? this.value : undefined,
      ref: this.#createRef(isCurrent),
      set: (value: unknown) => {
        cell.value = value;
        if (isCurrent()) this.#set(value);
      },
    };
    return cell;
  }

  #createRef(isCurrent: () => boolean): BuildRef {
    const { container } = this;
    const ref: BuildRef = {
      watch: (provider) =>
        isCurrent() && this.#isBuilding ? this.#watch(provider) : container.read(provider),
      read: (provider) => container.read(provider),
      notifier: (provider) => container.notifier(provider),
      future: (provider) => container.future(provider),
      listen: (provider, listener) => {
        const stop = container.listen(provider, listener);
        // If the build has already ended, `onDispose` runs `stop` immediately and the listener
        // doesn't stay.
        ref.onDispose(stop);
        return stop;
      },
      invalidate: (provider) => container.invalidate(provider),
      personLeaves: () => container.personLeaves(),
      personComes: (who) => container.personComes(who),
      onDispose: (callback) => {
        if (isCurrent()) this.#onDispose.push(callback);
        else callback();
      },
      invalidateSelf: () => {
        if (isCurrent()) this.invalidate();
      },
    };
    return ref;
  }
}

function reportError(error: unknown): void {
  // The global function needs its prefix, as the bare name means this one. The fallback throws in
  // a microtask, so the caller's loop goes on.
  if (typeof globalThis.reportError === 'function') globalThis.reportError(error);
  else
    queueMicrotask(() => {
      throw error;
    });
}
