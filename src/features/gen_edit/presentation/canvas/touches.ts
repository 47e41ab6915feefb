import { slop } from '@/shared/presentation/gestures/slop';
import { focalPoint, type Movement, movementBetween } from '../../domain/fingers';
import { distance, type Point } from '../../domain/geometry';

export interface Gesture {
  /** `firstFinger` is set if the finger that started the gesture has moved. */
  move(movement: Movement, firstFinger: Point | undefined): void;
  end?(): void;
}

export interface TouchActions {
  tap(point: Point): void;
  /** Returns undefined if there is nothing to move. Only a finger can draw. */
  start(focal: Point, firstFinger: Point | undefined): Gesture | undefined;
}

/** In milliseconds. A wheel that pauses for longer has ended its gesture. */
const wheelPause = 300;

/** Distinguishes taps from gestures. A gesture keeps its target until the last finger is lifted. */
export class Touches {
  /** Until a gesture starts, these are the positions where the fingers touched down. */
  readonly #fingers = new Map<number, Point>();
  #firstId: number | undefined;
  /** `held`: several fingers are down but not moving. Lifting them is no tap. */
  #phase: 'tap' | 'held' | 'gesture' = 'tap';
  #gesture: Gesture | undefined;
  #wheelTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly actions: TouchActions) {}

  down(id: number, point: Point): void {
    this.#endWheel();
    if (this.#fingers.size === 0) this.#phase = 'tap';
    else if (this.#phase === 'tap') this.#phase = 'held';
    this.#fingers.set(id, point);
  }

  move(id: number, point: Point): void {
    const last = this.#fingers.get(id);
    if (last === undefined) return;
    const before = [...this.#fingers.values()];
    if (this.#phase !== 'gesture') {
      if (distance(last, point) < slop) return;
      this.#phase = 'gesture';
      this.#firstId = id;
      this.#gesture = this.actions.start(focalPoint(before), last);
    }
    this.#fingers.set(id, point);
    const movement = movementBetween(before, [...this.#fingers.values()]);
    this.#gesture?.move(movement, id === this.#firstId ? point : undefined);
  }

  up(id: number): void {
    const point = this.#fingers.get(id);
    this.cancel(id);
    if (point !== undefined && this.#phase === 'tap') this.actions.tap(point);
  }

  /** A wheel or trackpad moves what is under the mouse. */
  wheel(point: Point, movement: Movement): void {
    // Safari reports a pinch of two fingers here too.
    if (this.#fingers.size > 0) return;
    if (this.#wheelTimer === undefined) this.#gesture = this.actions.start(point, undefined);
    clearTimeout(this.#wheelTimer);
    this.#wheelTimer = setTimeout(() => this.#endWheel(), wheelPause);
    this.#gesture?.move(movement, undefined);
  }

  release(): void {
    this.#endWheel();
    for (const id of [...this.#fingers.keys()]) this.cancel(id);
  }

  cancel(id: number): void {
    if (!this.#fingers.delete(id)) return;
    if (id === this.#firstId) this.#firstId = undefined;
    if (this.#fingers.size === 0) this.#endGesture();
  }

  #endWheel(): void {
    if (this.#wheelTimer === undefined) return;
    clearTimeout(this.#wheelTimer);
    this.#wheelTimer = undefined;
    this.#endGesture();
  }

  #endGesture(): void {
    this.#gesture?.end?.();
    this.#gesture = undefined;
  }
}
