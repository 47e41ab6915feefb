/*
 * Exercises the container through its public functions. A fresh container and fake timers surround
 * each test, because unused providers are disposed by a zero-delay timer that a test must be able
 * to hold back. Plain builds and notifications run synchronously; disposal and asynchronous
 * answers need an awaited tick. Builds and listeners write what they saw into arrays or counters,
 * so that number and order are checked along with values. Promises are settled by hand, partly out
 * of order, to show that an ended build can no longer write.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import {
  AsyncNotifier,
  type AsyncValue,
  asyncNotifierProvider,
  asyncProvider,
  Container,
  family,
  Notifier,
  notifierProvider,
  overriddenProvider,
  override,
  type Provider,
  provider,
  stateProvider,
} from '.';

let container: Container;
beforeEach(() => {
  vi.useFakeTimers();
  container = new Container();
});
afterEach(() => {
  container.dispose();
  vi.useRealTimers();
});

/**
 * Runs the pending zero-delay disposal timer and lets promise callbacks run. Until a test awaits
 * it, nothing unused is disposed.
 */
const tick = () => vi.advanceTimersByTimeAsync(0);

/** An asynchronous answer that the test settles when it likes. */
function answers<T>() {
  const open: { resolve: (value: T) => void; reject: (error: unknown) => void }[] = [];
  return {
    // Each call adds one entry, so `open[0]` settles the first request and `open[1]` the second,
    // in whatever order the test picks.
    ask: () => new Promise<T>((resolve, reject) => open.push({ resolve, reject })),
    open,
  };
}

describe('dependencies', () => {
  test('a diamond is built once and shows no half-updated state', () => {
    const source = stateProvider(() => 1);
    const left = provider((ref) => ref.watch(source) + 1);
    const right = provider((ref) => ref.watch(source) * 10);
    const builds: string[] = [];
    const joined = provider((ref) => {
      const both = `${ref.watch(left)}/${ref.watch(right)}`;
      builds.push(both);
      return both;
    });
    const heard: string[] = [];
    container.listen(joined, (value) => heard.push(value));
    container.notifier(source).set(2);
    // The first entry comes from the build in `listen`: 1 + 1 and 1 * 10. After the change both
    // sides are brought up to date before the join is built, so a mixed '3/10' never appears.
    expect(builds).toEqual(['2/10', '3/20']);
    // `listen` takes the value present at that time as already known, so '2/10' is not announced.
    expect(heard).toEqual(['3/20']);
  });

  test('an unchanged intermediate value stops the change', () => {
    const source = stateProvider(() => 1);
    const isEven = provider((ref) => ref.watch(source) % 2 === 0);
    const build = vi.fn((value: boolean) => value);
    const last = provider((ref) => build(ref.watch(isEven)));
    container.listen(last, () => {});
    // 1 and 3 are both odd: `isEven` is recomputed, but gives false again and keeps its version,
    // so `last` is marked stale without being built. With 4 it turns true and the second build
    // runs.
    container.notifier(source).set(3);
    expect(build).toHaveBeenCalledTimes(1);
    container.notifier(source).set(4);
    expect(build).toHaveBeenCalledTimes(2);
  });

  test('what a build no longer watches no longer rebuilds it', () => {
    const useFirst = stateProvider(() => true);
    const first = stateProvider(() => 'a');
    const second = stateProvider(() => 'b');
    const build = vi.fn();
    const chosen = provider((ref) => {
      build();
      return ref.watch(useFirst) ? ref.watch(first) : ref.watch(second);
    });
    container.listen(chosen, () => {});
    // This rebuild reads `second` instead of `first`, and the node gives up its dependency on
    // `first` when the build is done.
    container.notifier(useFirst).set(false);
    build.mockClear();
    container.notifier(first).set('c');
    expect(build).not.toHaveBeenCalled();
    expect(container.read(chosen)).toBe('b');
  });

  test('listeners hear in the order of dependency, each once, also of changes they make themselves', () => {
    const source = stateProvider(() => 0);
    const copy = stateProvider(() => 0);
    const sum = provider((ref) => ref.watch(source) + ref.watch(copy));
    const heard: string[] = [];
    container.listen(sum, (value) => heard.push(`sum ${value}`));
    container.listen(source, (value, previous) => {
      heard.push(`source ${previous}→${value}`);
      container.notifier(copy).set(value);
    });
    container.notifier(source).set(5);
    // `source` has depth 0 and `sum` depth 1, so `source` is notified first. Its listener sets
    // `copy` while the round is still running; `sum` is computed only afterwards, as 5 + 5, and
    // never announces 5.
    expect(heard).toEqual(['source 0→5', 'sum 10']);
  });

  test('an error in a build reaches the reader and goes when the cause goes', () => {
    const source = stateProvider(() => -1);
    const root = provider((ref) => {
      const value = ref.watch(source);
      if (value < 0) throw new Error('negative');
      return Math.sqrt(value);
    });
    const next = provider((ref) => ref.watch(root) + 1);
    expect(() => container.read(next)).toThrow('negative');
    // A dependency is recorded even if reading it throws. That is why both failed nodes are marked
    // stale here and recover: the root of 9 is 3, and 3 + 1 gives 4.
    container.notifier(source).set(9);
    expect(container.read(next)).toBe(4);
  });

  test('a provider that depends on itself says so', () => {
    const a: Provider<number> = provider((ref) => ref.watch(b), { name: 'a' });
    const b: Provider<number> = provider((ref) => ref.watch(a), { name: 'b' });
    // Building `a` builds `b`, which asks for `a` while that is still building. The error is
    // thrown there, stored as the failure of `b`, and passed on through `a` to the reader.
    expect(() => container.read(a)).toThrow('a depends on itself');
  });

  test('ten thousand providers follow one change', () => {
    const source = stateProvider(() => 0);
    const member = family((index: number) => provider((ref) => ref.watch(source) + index));
    const total = provider((ref) => {
      let sum = 0;
      for (let index = 0; index < 10_000; index++) sum += ref.watch(member(index));
      return sum;
    });
    let heard = 0;
    container.listen(total, () => {
      heard += 1;
    });
    const before = container.read(total);
    container.notifier(source).set(1);
    // Each of the 10,000 members grows by 1. Stale marks spread with an explicit stack, and
    // `total` is marked just once, so it is built and announced once.
    expect(container.read(total)).toBe(before + 10_000);
    expect(heard).toBe(1);
  });
});

describe('life', () => {
  test('a provider is disposed a tick after its last use, unless it is used again or kept alive', async () => {
    const disposed: string[] = [];
    const make = (name: string, keepAlive: boolean) =>
      provider(
        (ref) => {
          ref.onDispose(() => disposed.push(name));
          return name;
        },
        { keepAlive },
      );
    const screen = make('screen', false);
    const session = make('session', true);
    const derived = provider((ref) => ref.watch(screen) + ref.watch(session));
    // Ends the subscription at once, which puts `derived` on the list for disposal. The next line
    // uses it again before the timer fires, and the timer checks each node's use once more.
    container.listen(derived, () => {})();
    const stop = container.listen(derived, () => {});
    await tick();
    expect(disposed).toEqual([]);
    stop();
    expect(disposed).toEqual([]);
    await tick();
    // One tick is enough for the chain: disposing `derived` leaves `screen` unused, and it joins
    // the set that is being worked through. `session` is kept alive.
    expect(disposed).toEqual(['screen']);
  });

  test('invalidation builds anew and ends the old build first', () => {
    const log: string[] = [];
    let count = 0;
    const counted = provider((ref) => {
      count += 1;
      const own = count;
      log.push(`build ${own}`);
      ref.onDispose(() => log.push(`end ${own}`));
      return own;
    });
    container.listen(counted, (value) => log.push(`heard ${value}`));
    container.invalidate(counted);
    // The dispose callback runs inside `invalidate`, before any rebuild. The rebuild follows at
    // once only because there is a subscriber.
    expect(log).toEqual(['build 1', 'end 1', 'build 2', 'heard 2']);
  });

  test('invalidation ends a kept provider that nobody watches, without building it anew', () => {
    const log: string[] = [];
    const socket = provider(
      (ref) => {
        log.push('open');
        ref.onDispose(() => log.push('close'));
      },
      { keepAlive: true },
    );
    container.read(socket);
    container.invalidate(socket);
    // Without a subscriber or dependent the node is merely marked for building; a second 'open'
    // would come with the next read.
    expect(log).toEqual(['open', 'close']);
  });

  test("a notifier's late answer does not land in the state after a reset", async () => {
    const { ask, open } = answers<string>();
    class Name extends Notifier<string> {
      build() {
        return 'nobody';
      }
      async load() {
        this.state = await ask();
      }
    }
    const name = notifierProvider(() => new Name());
    container.listen(name, () => {});
    void container.notifier(name).load();
    // The subscriber makes this rebuild at once, so the next `notifier` call returns a new
    // instance with a cell of its own.
    container.invalidate(name);
    void container.notifier(name).load();
    open[1]?.resolve('Mio');
    // Settled last, this would overwrite 'Mio' if the first instance could still write to the
    // node.
    open[0]?.resolve('late');
    await tick();
    expect(container.read(name)).toBe('Mio');
  });

  test('a disposed notifier changes nothing and its successor starts afresh', async () => {
    class Counter extends Notifier<number> {
      build() {
        return 0;
      }
      add() {
        this.state += 1;
      }
    }
    const counter = notifierProvider(() => new Counter());
    // Nothing subscribes, so asking for the notifier also schedules its disposal, which the tick
    // below carries out.
    const old = container.notifier(counter);
    old.add();
    await tick();
    const heard = vi.fn();
    container.listen(counter, heard);
    // `old` still writes to its own cell, but that cell belongs to an ended build. The listener is
    // attached to a new node.
    old.add();
    expect(container.read(counter)).toBe(0);
    expect(heard).not.toHaveBeenCalled();
  });
});

describe('asynchronous providers', () => {
  test('the last value stays while it loads again, and a late answer to an old build is dropped', async () => {
    const { ask, open } = answers<string>();
    const asked = asyncProvider(ask);
    const heard: AsyncValue<string>[] = [];
    container.listen(asked, (value) => heard.push(value));
    open[0]?.resolve('first');
    await tick();
    container.invalidate(asked);
    // Both invalidations ask anew, which makes three requests in all. Each announces a loading
    // state of its own, as the state is a new object every time.
    container.invalidate(asked);
    open[2]?.resolve('third');
    await tick();
    // Belongs to the build that the second invalidation ended, so it adds nothing to `heard`.
    open[1]?.resolve('late');
    await tick();
    expect(heard).toEqual([
      { kind: 'data', value: 'first' },
      { kind: 'loading', value: 'first' },
      { kind: 'loading', value: 'first' },
      { kind: 'data', value: 'third' },
    ]);
  });

  test('a failed reload keeps the last value beside the error', async () => {
    const { ask, open } = answers<number>();
    const asked = asyncProvider(ask);
    container.listen(asked, () => {});
    open[0]?.resolve(7);
    await tick();
    container.invalidate(asked);
    // The rejected request ends the loading state that carried 7, and the error state takes that
    // value over.
    open[1]?.reject('down');
    await tick();
    expect(container.read(asked)).toEqual({ kind: 'error', error: 'down', value: 7 });
  });

  test('what is watched after a wait is only read: its changes run no build', async () => {
    const page = stateProvider(() => 1);
    const late = asyncProvider(async (ref) => {
      // After this wait the synchronous part of the build is over, so `ref.watch` falls back to a
      // plain read and records no dependency.
      await Promise.resolve();
      return ref.watch(page);
    });
    container.listen(late, () => {});
    await tick();
    container.notifier(page).set(2);
    expect(container.read(late)).toEqual({ kind: 'data', value: 1 });
  });

  test('a future holds its provider until it answers', async () => {
    class Profile extends AsyncNotifier<string> {
      async build() {
        await new Promise((resolve) => setTimeout(resolve, 500));
        return 'Mio';
      }
    }
    const profile = asyncNotifierProvider(() => new Profile());
    // Nothing else uses the provider. The subscription inside `future` outlasts the zero-delay
    // disposal timer and ends only with the answer after 500 ms.
    const name = container.future(profile);
    await vi.advanceTimersByTimeAsync(500);
    await expect(name).resolves.toBe('Mio');
  });
});

test('equal arguments give the same provider', () => {
  const member = family((argument: unknown) => provider(() => argument));
  const picture = new Blob(['a']);
  // Order doesn't matter in sets and record fields, and a field that is undefined counts as
  // absent. The same blob in two records gives equal keys.
  const same: [unknown, unknown][] = [
    [1, 1],
    [new Set([1, 2]), new Set([2, 1])],
    [new Map([['a', [1]]]), new Map([['a', [1]]])],
    [{ picture }, { picture }],
    [
      { id: 1, kind: 'a' },
      { kind: 'a', id: 1 },
    ],
    [
      [1, [2]],
      [1, [2]],
    ],
    [{ id: 1, extra: undefined }, { id: 1 }],
  ];
  // Pairs that a careless text key would mix up, such as 1 and '1', or 'a,b' and the two items 'a'
  // and 'b'. Blobs and functions are told apart by identity, even with like content.
  const different: [unknown, unknown][] = [
    [1, '1'],
    [[], '[]'],
    [new Set([1]), new Set([2])],
    [new Map([['a', 1]]), new Map([['a', 2]])],
    [picture, new Blob(['b'])],
    [[() => 1], [() => 1]],
    [
      [1, 2],
      ['1', 2],
    ],
    [['a,b'], ['a', 'b']],
    [{ id: 1 }, { id: 2 }],
  ];
  for (const [a, b] of same) expect(member(a)).toBe(member(b));
  for (const [a, b] of different) expect(member(a)).not.toBe(member(b));
});

test('start-up hands in what has no value of its own', () => {
  const store = overriddenProvider<string>('preferenceProvider');
  const reader = provider((ref) => ref.watch(store).length);
  expect(() => container.read(reader)).toThrow('preferenceProvider is not implemented');
  // The override belongs to this second container alone. `reader` is the same provider in both,
  // and finds the length of 'four' here.
  expect(new Container([override(store, 'four')]).read(reader)).toBe(4);
});
