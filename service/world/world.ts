import { Clock } from '../clock';

/** One run of the seeded world. Its state is divided into areas, each a file in this folder. */
export interface World {
  readonly clock: Clock;
  /** Seeded dates are relative to this time. */
  readonly startedAt: number;
}

const areas: ((world: World) => object)[] = [];

export function createWorld(now = Date.now()): World {
  const clock = new Clock();
  clock.moveTo(now);
  const world = { clock, startedAt: clock.now() };
  // All areas are created now: the seed must not depend on what people do before they first use it.
  for (const area of areas) area(world);
  return world;
}

/**
 * Declares an area, which is created with its seeded data when a world starts: `const posts =
 * area((world) => new Posts(world))`. Use it as `posts(world)`, also while other areas are being
 * created.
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
