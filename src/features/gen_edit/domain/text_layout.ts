import { charactersOf } from '@/shared/utils/characters';
import type { Point, Rect } from './geometry';
import { boundary, type TextObject } from './paint_object';
import { verticalFormOf } from './vertical_forms';

/** A line, or one character of a column, with its top left corner. */
export interface TextRun extends Point {
  readonly text: string;
}

const fullWidth = /^[\uff01-\uff5e\u3040-\u30ff\u4e9c-\u9fa0]/;

/** For all other characters, relative to the font size: the width, and the indent in a column. */
const narrowAdvance = 0.7;
const narrowIndent = 0.2;

/** Replaces the text. Its box is computed from fixed advances, so it is the same in every font. */
export function withText(object: TextObject, text: string): TextObject {
  const lines = text.split('\n');
  const width = Math.max(...lines.map(advanceOf)) * object.fontSize;
  return { ...object, text, size: { width, height: lines.length * object.fontSize } };
}

function advanceOf(line: string): number {
  return charactersOf(line).reduce((sum, it) => sum + (fullWidth.test(it) ? 1 : narrowAdvance), 0);
}

export function textRuns({ text, fontSize, isVerticalWriting }: TextObject): readonly TextRun[] {
  const lines = text.split('\n');
  if (!isVerticalWriting)
    return lines.map((line, row) => ({ text: line, x: 0, y: row * fontSize }));
  return lines.flatMap((line, column) =>
    charactersOf(line).map((character, row) => ({
      text: verticalFormOf(character),
      x: ((fullWidth.test(character) ? 0 : narrowIndent) - column) * fontSize,
      y: row * fontSize,
    })),
  );
}

/** In a column even narrow characters take whole cells, and the frame contains all cells. */
export function textFrame(object: TextObject): Rect {
  if (!object.isVerticalWriting) return boundary(object);
  const cells = Math.max(...object.text.split('\n').map((line) => line.length));
  return { ...boundary(object), height: cells * object.fontSize };
}
