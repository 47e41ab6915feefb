/** In pixels per millisecond. A faster throw turns the page from any distance. */
const throwSpeed = 0.3;

interface Release {
  /** The shift of the current page to the right, in widths of a page. */
  readonly shift: number;
  readonly speed: number;
}

/** The page to show after a release, given the current `index` of `count` pages. */
export function pageAfter(index: number, count: number, { shift, speed }: Release): number {
  const isThrown = Math.abs(speed) > throwSpeed;
  // A page that is thrown back towards its place stays, however far it was dragged.
  const turns = isThrown ? speed * shift > 0 : Math.abs(shift) > 0.5;
  const next = index - Math.sign(shift);
  return turns && next >= 0 && next < count ? next : index;
}
