/*
 * Computes changed copies of a layer for resizing in steps and for finger movements, leaving the
 * given layer as it was.
 */
import type { Movement } from './fingers';
import { plus } from './geometry';
import type { Layer, Placement } from './paint_object';

const scaleStep = 0.2;
const smallestScale = 0.1;

export const aspectRange = { min: 0.5, max: 2 };

/**
 * The step is subtracted, not multiplied, so unequal scales change their ratio: 2 and 1 become 1.8
 * and 0.8. The lower limit keeps a scale from reaching zero, which couldn't be inverted for hit
 * tests.
 */
export function shrunk(layer: Layer): Layer {
  const less = (scale: number) => Math.max(scale - scaleStep, smallestScale);
  return { ...layer, scaleX: less(layer.scaleX), scaleY: less(layer.scaleY) };
}

export function enlarged(layer: Layer): Layer {
  return { ...layer, scaleX: layer.scaleX + scaleStep, scaleY: layer.scaleY + scaleStep };
}

export function moved(layer: Layer, { shift, factor, turn }: Movement): Layer {
  return {
    ...layer,
    ...plus(layer, shift),
    scaleX: layer.scaleX * factor,
    scaleY: layer.scaleY * factor,
    rotation: layer.rotation + turn,
  };
}

/** The ratio of a layer's horizontal to its vertical scale, clamped to the slider's range. */
export function aspectOf({ scaleX, scaleY }: Placement): number {
  return Math.min(Math.max(scaleX / scaleY, aspectRange.min), aspectRange.max);
}
