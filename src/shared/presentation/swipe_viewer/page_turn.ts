/** In pixels per millisecond: thrown faster than this, a page goes from any distance. */
const throwSpeed = 0.3;

interface Release {
  /** How far to the right of its place the shown page stands, in widths of a page. */
  readonly shift: number;
  readonly speed: number;
}

/** The page that comes to rest when the finger lets go of page `index` of `count`. */
export function pageAfter(index: number, count: number, { shift, speed }: Release): number {
  const isThrown = Math.abs(speed) > throwSpeed;
  // Thrown back towards its place, a page stays, however far it was pulled.
  const turns = isThrown ? speed * shift > 0 : Math.abs(shift) > 0.5;
  const next = index - Math.sign(shift);
  return turns && next >= 0 && next < count ? next : index;
}
