import type { Point } from './brush';
import type { Age, Build, Bust, Look } from './look';

/** The measures of a body. Widths count from its middle, heights from the middle of the face. */
export interface Frame {
  readonly shoulder: number;
  readonly chest: number;
  readonly waist: number;
  readonly hip: number;
  /** How far the chest stands out. */
  readonly bust: number;
  readonly shoulderY: number;
  readonly waistY: number;
  readonly hipY: number;
  readonly soleY: number;
  /** The whole width of an upper arm. */
  readonly arm: number;
  /** The size of collars, buttons and shoes. */
  readonly detail: number;
}

const soles: Readonly<Record<Age, number>> = { youthful: 575, adult: 620, mature: 660 };
const busts: Readonly<Record<Bust, number>> = { small: 0, medium: 6, large: 13 };

/** What a build adds to the shoulders, the waist, the hips and the arms. */
const builds: Readonly<Record<Build, readonly [number, number, number, number]>> = {
  slim: [-6, -7, -7, -4],
  average: [0, 0, 0, 0],
  athletic: [12, 4, 2, 6],
  plump: [7, 22, 17, 7],
};

export function frameOf({ gender, age, build, bust }: Look, isChibi = false): Frame {
  const isMale = gender === 'male';
  const [broad, stout, wide, strong] = builds[build];
  const across = isChibi ? 0.72 : 1;
  const shoulder = ((isMale ? 78 : 69) + broad) * across;
  const swell = isMale ? 0 : busts[bust] * across;
  const soleY = isChibi ? 268 : soles[age];
  const shoulderY = isChibi ? 94 : 114;
  const down = (share: number) => Math.round(shoulderY + (soleY - shoulderY) * share);
  return {
    shoulder,
    chest: shoulder - 15 * across + swell,
    waist: ((isMale ? 54 : 43) + stout) * (isChibi ? 0.84 : 1),
    hip: ((isMale ? 56 : 57) + wide) * (isChibi ? 0.8 : 1),
    bust: swell,
    shoulderY,
    waistY: down(isChibi ? 0.36 : 0.27),
    hipY: down(isChibi ? 0.52 : 0.39),
    soleY,
    arm: ((isMale ? 33 : 29) + strong) * (isChibi ? 0.85 : 1),
    detail: across,
  };
}

/** A height on the legs: 0 at the hips, 1 at the soles. */
export function legY({ hipY, soleY }: Frame, share: number): number {
  return hipY + (soleY - hipY) * share;
}

export type Gesture = 'rest' | 'wave' | 'hip' | 'heart';

/** Where the elbow and the wrist are, in arm's lengths from the shoulder. */
const gestures: Readonly<Record<Gesture, readonly [elbow: Point, wrist: Point]>> = {
  rest: [
    [0.1, 0.48],
    [0.26, 0.92],
  ],
  wave: [
    [0.2, 0.42],
    [0.4, 0.05],
  ],
  hip: [
    [0.27, 0.39],
    [0.1, 0.66],
  ],
  heart: [
    [0.11, 0.5],
    [-0.14, 0.26],
  ],
};

export type Arm = readonly [shoulder: Point, elbow: Point, wrist: Point];

/** The joints of the arm on the right. */
export function armOf(frame: Frame, gesture: Gesture): Arm {
  const [x, y] = [frame.shoulder - frame.arm / 2, frame.shoulderY + frame.arm / 2];
  const length = (frame.hipY - y) * 1.02;
  const [elbow, wrist] = gestures[gesture];
  // The short arms of a chibi reach further out, or its hands would hide behind its head.
  const reach = length / frame.detail;
  return [
    [x, y],
    [x + elbow[0] * reach, y + elbow[1] * length],
    [x + wrist[0] * reach, y + wrist[1] * length],
  ];
}
