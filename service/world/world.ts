import { Clock } from '../clock';

/** One run of the seeded world. Its state lives in areas, each a file of its own in this folder. */
export interface World {
  readonly clock: Clock;
  /** Seeded dates count from here. */
  readonly startedAt: number;
}

const areas: ((world: World) => object)[] = [];

export function createWorld(now = Date.now()): World {
  const clock = new Clock();
  clock.moveTo(now);
  const world = { clock, startedAt: clock.now() };
  // All at once: what is seeded must not depend on what people do before they first see it.
  for (const area of areas) area(world);
  return world;
}

/**
 * Declares an area of the world, which is built with its seeded data when a world begins:
 * `const posts = area((world) => new Posts(world))`, then `posts(world)` wherever it is needed,
 * also while other areas are built.
 */
export function area<T extends object>(build: (world: World) => T): (world: World) => T {
  const built = new WeakMap<World, T>();
  const find = (world: World) => {
    const known = built.get(world);
    if (known) return known;
    const made = build(world);
    built.set(world, made);
    return made;
  };
  areas.push(find);
  return find;
}
