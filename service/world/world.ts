import { Clock } from '../clock';

/** One run of the seeded world. Its state lives in areas, each a file of its own in this folder. */
export interface World {
  readonly clock: Clock;
  /** Seeded dates count from here. */
  readonly startedAt: number;
}

export function createWorld(now = Date.now()): World {
  const clock = new Clock();
  clock.moveTo(now);
  return { clock, startedAt: clock.now() };
}

/**
 * Declares an area of the world. The area is built, with its seeded data, when it is first asked
 * for, and lives as long as its world: `const posts = area((world) => new Posts(world))`, then
 * `posts(world)` wherever it is needed. Nobody has to keep a list of them.
 */
export function area<T extends object>(build: (world: World) => T): (world: World) => T {
  const built = new WeakMap<World, T>();
  return (world) => {
    const known = built.get(world);
    if (known) return known;
    const made = build(world);
    built.set(world, made);
    return made;
  };
}
