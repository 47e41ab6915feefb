/** In order of preference: the first of several equally near corners is used. */
const corners = ['topLeft', 'topRight', 'bottomLeft', 'bottomRight'] as const;

export type PIPViewCorner = (typeof corners)[number];

export interface Offset {
  readonly x: number;
  readonly y: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The areas that the window avoids: the screen's cut-outs, the keyboard and the bars. */
export interface Padding {
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly left: number;
}

const spacing = 16;

export function cornerOffsets(
  screen: Size,
  { width, height }: Size,
  padding: Padding,
): Readonly<Record<PIPViewCorner, Offset>> {
  const left = spacing + padding.left;
  const top = spacing + padding.top;
  const right = screen.width - width - padding.right - spacing;
  const bottom = screen.height - height - padding.bottom - spacing;
  return {
    topLeft: { x: left, y: top },
    topRight: { x: right, y: top },
    bottomLeft: { x: left, y: bottom },
    bottomRight: { x: right, y: bottom },
  };
}

export function nearestCorner(
  offsets: Readonly<Record<PIPViewCorner, Offset>>,
  { x, y }: Offset,
): PIPViewCorner {
  const distance = (corner: PIPViewCorner) =>
    (offsets[corner].x - x) ** 2 + (offsets[corner].y - y) ** 2;
  return corners.reduce((best, corner) => (distance(corner) < distance(best) ? corner : best));
}
