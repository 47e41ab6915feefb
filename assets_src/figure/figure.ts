import { at } from '../kit/svg';
import { accessoriesAt } from './accessories';
import { arm, legs, neck } from './body';
import { brows, glasses } from './eyes';
import { ears, face } from './face';
import { armOf, frameOf, type Gesture } from './frame';
import { hairBehind, hairDraped, hairInFront, tonesOfHair } from './hair';
import type { Look } from './look';
import { clothesOf } from './outfits';
import { skinTones } from './palette';

/** How somebody stands, which is no part of who they are. */
export interface Pose {
  /** What the arm on the left and the one on the right do. */
  readonly arms?: readonly [Gesture, Gesture];
  /** Degrees by which the head leans to the right. */
  readonly tilt?: number;
  readonly isChibi?: boolean;
}

/**
 * The one figure of all pictures, in the guides and from the local service. The origin is the
 * middle of the face, the head is about 200 wide, and the soles are at the frame's `soleY`.
 */
export function figure(look: Look, { arms = ['rest', 'rest'], tilt = 0, isChibi }: Pose = {}) {
  const frame = frameOf(look, isChibi);
  const clothes = clothesOf(look, frame);
  const skin = skinTones[look.skin];
  const withHead = (...parts: string[]) =>
    `<g transform="rotate(${tilt} 0 70)">${parts.join('')}</g>`;
  const armIn = (gesture: Gesture) => arm(frame, armOf(frame, gesture), clothes.sleeve, skin);
  const [left, right] = [armIn(arms[0]), armIn(arms[1])];
  return [
    at({ scale: frame.detail }, accessoriesAt('back', look.accessories)),
    withHead(hairBehind(look)),
    clothes.behind ?? '',
    legs(frame, clothes.legwear, skin),
    clothes.body,
    neck(frame, skin),
    at({ flip: true }, left.upper) + right.upper,
    clothes.collar,
    accessoriesAt('neck', look.accessories),
    withHead(hairDraped(look)),
    at({ flip: true }, left.lower) + right.lower,
    withHead(
      ears(look),
      face(look),
      hairInFront(look),
      brows(look, tonesOfHair(look)[2]),
      glasses(look),
      accessoriesAt('head', look.accessories),
    ),
  ].join('');
}
