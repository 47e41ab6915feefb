import { at } from '../kit/svg';
import { band, between, bothSides, fill, line, lit, oval, type Point, shaded } from './brush';
import { type Arm, type Frame, legY } from './frame';
import type { Tones } from './palette';

export interface Sleeve {
  readonly color: string;
  readonly cut: 'long' | 'puffed' | 'wide';
  readonly cuff: string;
}

export interface Legwear {
  readonly color: string;
  /** Where on the legs it begins: 0 gives trousers, more gives socks or boots. */
  readonly from: number;
  readonly shoes: string;
}

const wrists: Readonly<Record<Sleeve['cut'], number>> = { long: 0.86, puffed: 0.56, wide: 1.9 };

export function neck({ shoulderY, detail }: Frame, [, skin, shade]: Tones): string {
  const [half, base] = [17 * detail, shoulderY - 8];
  return (
    fill(
      `M${-half} 60 H${half} V${base - 8} Q${half} ${base} ${half + 9} ${base + 2} L0 ${base + 40 * detail} L${-half - 9} ${base + 2} Q${-half} ${base} ${-half} ${base - 8}Z`,
      skin,
    ) + fill(`M${-half} 60 H${half} V86 Q0 102 ${-half} 86Z`, shade, 0.7)
  );
}

/** In two layers, since a collar lies over the upper arm and under a raised hand. */
export function arm({ arm: width }: Frame, joints: Arm, sleeve: Sleeve, skin: Tones) {
  const [shoulder, elbow, wrist] = joints;
  const isBare = sleeve.cut === 'puffed';
  const [color, edge] = isBare ? [skin[0], skin[2]] : [sleeve.color, shaded(sleeve.color, 0.2)];
  const middle = width * (isBare ? 0.76 : 0.96);
  const end = width * wrists[sleeve.cut];
  const cuff = band(between(elbow, wrist, 0.86), end + 1, wrist, end + 3);
  const upperArm = band(shoulder, width, elbow, middle);
  const forearm = band(elbow, middle, wrist, end);
  const joint = oval(...elbow, middle / 2);
  return {
    upper: [
      line(upperArm + joint, edge, 3),
      fill(upperArm, color),
      isBare ? puff(joints, width, sleeve) : fill(oval(...shoulder, width / 2 + 1), color),
    ].join(''),
    lower: [
      line(forearm, edge, 3),
      fill(joint, color),
      fill(band(between(elbow, shoulder, 0.2), middle, elbow, middle), color),
      handAt(elbow, wrist, width / 29, skin),
      line(forearm, color, 0.6) + fill(forearm, color),
      isBare ? '' : fill(cuff, sleeve.cuff),
    ].join(''),
  };
}

function puff([shoulder, elbow]: Arm, width: number, { color, cuff }: Sleeve): string {
  const shape =
    'M-16 -4 C-16 -20 14 -22 19 -2 C23 12 24 22 17 31 Q0 36 -16 31 C-21 22 -18 8 -16 -4Z';
  const [x, y] = shoulder;
  return at(
    { x, y, scale: width / 29, turn: turnOf(shoulder, elbow) },
    fill(shape, color) + line('M-15 32 Q0 37 16 32', cuff, 6),
  );
}

/** The degrees by which something that hangs down is turned to point from one place to another. */
function turnOf([fromX, fromY]: Point, [x, y]: Point): number {
  return (Math.atan2(fromX - x, y - fromY) * 180) / Math.PI;
}

function handAt(elbow: Point, [x, y]: Point, scale: number, [light, , shade]: Tones): string {
  const shape =
    'M-8 -2 C-10 4 -18 10 -17 18 C-14 21 -11 18 -9 15 C-10 28 -5 33 2 33 C12 32 13 16 8 -2Z';
  const turn = turnOf(elbow, [x, y]);
  return at({ x, y, scale, turn }, line(shape, shade, 2.5) + fill(shape, light));
}

export function legs(frame: Frame, wear: Legwear, [light, , shade]: Tones): string {
  const { hip, hipY, soleY, detail } = frame;
  const isTrousers = wear.from === 0;
  const ankleWidth = hip * (isTrousers ? 0.56 : 0.38) + (1 - detail) * 20;
  const top: Point = [hip / 2, hipY];
  const ankle: Point = [hip * 0.42, soleY - 22 * detail];
  const widthAt = (share: number) => hip * 0.96 + (ankleWidth - hip * 0.96) * share ** 0.8;
  const from = (share: number) =>
    band(between(top, ankle, share), widthAt(share), ankle, ankleWidth);
  const bare = band(top, widthAt(0), between(top, ankle, wear.from), widthAt(wear.from));
  const shoe =
    fill(
      'M-14 -30 Q0 -22 14 -30 C18 -18 26 -12 24 -2 Q4 4 -16 -2 C-18 -10 -15 -20 -14 -30Z',
      wear.shoes,
    ) +
    line('M-15 -1 Q4 4 23 -1', shaded(wear.shoes, 0.4), 4) +
    line('M2 -16 Q9 -17 13 -13', lit(wear.shoes, 0.45), 3);
  const leg = [
    isTrousers ? '' : line(bare, shade, 2) + fill(bare, light),
    line(from(wear.from), shaded(wear.color, 0.16), 2.5),
    fill(from(wear.from), wear.color),
    at({ x: ankle[0], y: soleY, scale: 0.25 + ankleWidth / 32 }, shoe),
  ];
  const seat = `M${-frame.waist} ${frame.waistY} H${frame.waist} L${hip - 1} ${hipY} L0 ${legY(frame, 0.14)} L${1 - hip} ${hipY}Z`;
  return bothSides(leg.join('')) + (isTrousers ? fill(seat, wear.color) : '');
}
