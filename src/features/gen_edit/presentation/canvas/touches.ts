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
  /** Returns undefined if there is nothing to move. */
  start(focal: Point, firstFinger: Point): Gesture | undefined;
}

/** Distinguishes taps from gestures. A gesture keeps its target until the last finger is lifted. */
export class Touches {
  /** Until a gesture starts, these are the positions where the fingers touched down. */
  readonly #fingers = new Map<number, Point>();
  #firstId: number | undefined;
  /** `held`: several fingers are down but not moving. Lifting them is no tap. */
  #phase: 'tap' | 'held' | 'gesture' = 'tap';
  #gesture: Gesture | undefined;

  constructor(private readonly actions: TouchActions) {}

  down(id: number, point: Point): void {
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

  release(): void {
    for (const id of [...this.#fingers.keys()]) this.cancel(id);
  }

  cancel(id: number): void {
    if (!this.#fingers.delete(id)) return;
    if (id === this.#firstId) this.#firstId = undefined;
    if (this.#fingers.size > 0) return;
    this.#gesture?.end?.();
    this.#gesture = undefined;
  }
}
