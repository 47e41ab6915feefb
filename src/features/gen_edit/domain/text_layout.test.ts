/*
 * Pins down the box, the runs and the frame of texts at a font size of 48, where a full-width
 * character advances by 48 and any other by 33.6.
 */
import { expect, test } from 'vitest';
import { origin } from './geometry';
import { newText } from './new_objects';
import { textFrame, textRuns, withText } from './text_layout';

const blank = newText(origin);
const vertical = (text: string) => withText({ ...blank, isVerticalWriting: true }, text);

test.each([
  ['', 0, 48],
  ['ab\n', 67.2, 96],
  ['あア亜Ａ', 192, 48],
  ['一', 33.6, 48],
  ['👩‍👩‍👧', 33.6, 48],
])('%j measures %d × %d', (text, width, height) => {
  expect(withText(blank, text).size).toEqual({ width: expect.closeTo(width), height });
});

test('columns run from right to left, with vertical forms and indented narrow characters', () => {
  // The `ー` lies in the full-width range, so it has no indent. The hyphen keeps its form, because
  // it is looked up together with its accent; its x is (0.2 - 1) * 48 = -38.4.
  const runs = textRuns(vertical('(アー\n愛-\u0301'));
  expect(runs.map(({ text, x, y }) => [text, Number(x.toFixed(1)), y])).toEqual([
    ['︵', 9.6, 0],
    ['ア', 0, 48],
    ['丨', 0, 96],
    ['愛', -48, 0],
    ['-\u0301', -38.4, 48],
  ]);
});

test('the frame of a column contains all its cells', () => {
  expect(textFrame(vertical('ABC\nD'))).toEqual({ x: -48, y: 0, width: 96, height: 144 });
});
