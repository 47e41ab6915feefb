/*
 * Checks which changes to the list of objects can be painted over the existing canvas, and which
 * give `undefined` because something has to be removed.
 */
import { expect, test } from 'vitest';
import { addedPaint } from './added_paint';
import { black } from './color';
import { origin } from './geometry';
import { newLine, newText } from './new_objects';
import { extendedTo } from './stroke';

const [a, b] = [newText(origin), newText(origin)];
const [bend, end] = [
  { x: 10, y: 0 },
  { x: 10, y: 20 },
];
/**
 * Both strokes start at the origin, so their relative points equal the canvas points.
 */
const line = extendedTo(newLine(origin, { color: black, strokeWidth: 5, isStraight: false }), bend);
const straight = { ...line, isStraight: true };

// The new piece repeats `bend`, the last point already painted, so that both parts join.
test.each([
  ['a new object', [a], [a, b], [b]],
  ['the new piece of a stroke', [line], [extendedTo(line, end)], [{ points: [bend, end] }]],
  ['not a finished stroke, which gets smooth edges', [line], [{ ...line }], undefined],
  ['not a straight stroke, which swings', [straight], [extendedTo(straight, end)], undefined],
  ['not a stroke below something', [line, a], [extendedTo(line, end), a], undefined],
  ['not a deletion', [a, b], [a], undefined],
  ['not another order', [a, b], [b, a], undefined],
])('what can be painted on top: %s', (_, before, after, added) => {
  // The wrapper lets `undefined` be expected too.
  expect({ added: addedPaint(before, after) }).toMatchObject({ added });
});
