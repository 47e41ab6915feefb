import type { Size } from '../../domain/geometry';

/** Clears a canvas and returns its context, in canvas units and at the screen's resolution. */
export function blankContext(canvas: HTMLCanvasElement, size: Size): CanvasRenderingContext2D {
  const width = Math.round(size.width * devicePixelRatio);
  const height = Math.round(size.height * devicePixelRatio);
  if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d')!;
  context.resetTransform();
  context.clearRect(0, 0, width, height);
  context.scale(width / size.width, height / size.height);
  return context;
}
