import { type Movement, noMovement } from '../../domain/fingers';
import { minus } from '../../domain/geometry';
import type { Touches } from './touches';

/** The pixels of one unit of `deltaMode`: pixels, lines or pages. */
const unitSizes = [1, 20, 400];
/** In radians per pixel: about ten degrees for one notch of a mouse's wheel. */
const turnPerPixel = 1 / 600;
/** A trackpad's pinch comes in small steps. A wheel's notch would enlarge threefold. */
const largestZoomStep = 20;

/** Safari's own event for a trackpad's pinch. `rotation` is in degrees, clockwise. */
interface PinchEvent extends MouseEvent {
  readonly scale: number;
  readonly rotation: number;
}

/** Lets a mouse's wheel and a trackpad do what two fingers can: move, zoom and turn. */
export function followWheel(element: HTMLElement, touches: Touches): () => void {
  const listening = new AbortController();
  const move = (event: MouseEvent, movement: Partial<Movement>) => {
    // The browser would zoom the page, or go back.
    event.preventDefault();
    const { left: x, top: y } = element.getBoundingClientRect();
    const point = minus({ x: event.clientX, y: event.clientY }, { x, y });
    touches.wheel(point, { ...noMovement, ...movement });
  };
  let last = { scale: 1, rotation: 0 };
  const pinch = (event: Event) => {
    const { type, scale, rotation } = event as PinchEvent;
    if (type === 'gesturestart') last = { scale, rotation };
    const turn = ((rotation - last.rotation) * Math.PI) / 180;
    move(event as PinchEvent, { factor: scale / last.scale, turn });
    last = { scale, rotation };
  };
  const options = { signal: listening.signal, passive: false };
  element.addEventListener('wheel', (event) => move(event, movementOf(event)), options);
  element.addEventListener('gesturestart', pinch, options);
  element.addEventListener('gesturechange', pinch, options);
  return () => listening.abort();
}

function movementOf(event: WheelEvent): Partial<Movement> {
  const { deltaX, deltaY, deltaMode, ctrlKey, shiftKey } = event;
  const unit = unitSizes[deltaMode]!;
  const [x, y] = [deltaX * unit, deltaY * unit];
  // This is also how browsers report a trackpad's pinch.
  if (ctrlKey) {
    const step = Math.min(Math.max(y, -largestZoomStep), largestZoomStep);
    return { factor: Math.exp(-step / 100) };
  }
  // With Shift, some browsers make a vertical wheel horizontal.
  if (shiftKey) return { turn: (x + y) * turnPerPixel };
  return { shift: { x: -x, y: -y } };
}
