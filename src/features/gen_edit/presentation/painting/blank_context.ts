import type { Size } from '../../domain/geometry';

/** Wipes a canvas of the page, and gives its context: in canvas units, as sharp as the screen. */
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
