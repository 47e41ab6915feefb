/*
 * Plays scripted fingers and wheel events through `Touches` and `CanvasActions` into a real editor
 * state, and then reads the selection, the topmost object, the view and the number of history
 * steps from that state. Only the loading of the picture and the painting of finished lines are
 * mocked. Each test begins with a picture and a selected text on top of it, so the expected steps
 * are counted from there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Container } from '@/state';
import { currentPaintObjects } from '../../domain/edit_history';
import { origin } from '../../domain/geometry';
import { newText } from '../../domain/new_objects';
import type { LineObject } from '../../domain/paint_object';
import { newEditor } from '../../state/editor';
import { CanvasActions } from './canvas_actions';
import { followWheel } from './follow_wheel';
import { Touches } from './touches';

vi.mock('@/shared/data/fetch_picture');
// Finishing a line only changes its kind here, so the points can be compared without painting a
// bitmap.
vi.mock('../painting/render', () => ({
  frozenLine: (line: LineObject) => ({ ...line, kind: 'cachedLine' }),
}));

const canvas = { width: 400, height: 600 };
/** In the middle of a picture that extends from 100 to 500. */
const text = { ...newText(origin), x: 150, y: 250, size: { width: 100, height: 100 } };

const editor = newEditor();
const { editImageUiStateProvider, editToolsProvider, editViewProvider } = editor;
let ref: Container;
let touches: Touches;

const state = () => ref.read(editImageUiStateProvider);
const topmost = () => currentPaintObjects(state()).at(-1);
/**
 * The picture is step 0 and the text is step 1, so this is 0 until a test changes something.
 */
const stepsAfterText = () => state().currentTimeSeriesIndex - 1;

/** "1 down 200 300, 1 move 210 300, 1 up": the finger, its action, and the position. */
function touch(script: string): void {
  for (const step of script.split(', ')) {
    // For `up` and `cancel` there is no position: x and y become NaN, and only the finger's id
    // matters.
    const [id, action, x, y] = step.split(' ');
    touches[action as 'down' | 'move' | 'up' | 'cancel'](Number(id), {
      x: Number(x),
      y: Number(y),
    });
  }
}

beforeEach(async () => {
  // The square bitmap is fitted to the canvas width of 400, which leaves 100 free above and below
  // it.
  vi.stubGlobal('createImageBitmap', async () => ({ width: 800, height: 800 }));
  ref = new Container([]);
  ref.listen(editImageUiStateProvider, () => {});
  ref.listen(editToolsProvider, () => {});
  ref.listen(editViewProvider, () => {});
  await ref.notifier(editImageUiStateProvider).setup(canvas, 'picture.png');
  ref.notifier(editImageUiStateProvider).addPaintObject(text);
  // New for each test, so that no finger and no wheel target is left from the one before.
  touches = new Touches(new CanvasActions(ref, editor, canvas));
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  ['a tap on the selection', '1 down 200 300, 1 up', undefined],
  ['a drifting tap on the picture', '1 down 50 300, 1 move 55 303, 1 up', 'image'],
  ['a tap beside the picture', '1 down 50 50, 1 up', undefined],
  ['a touch that the system takes away', '1 down 50 300, 1 cancel', 'text'],
  ['two resting fingers', '1 down 50 300, 2 down 90 300, 2 up, 1 up', 'text'],
  ['a drag beside the picture', '1 down 50 50, 1 move 50 300, 1 up', 'text'],
])('what %s selects, while nothing moves', (_, script, selected) => {
  touch(script);
  expect(state().lastSelectedPaintObject?.kind).toBe(selected);
  expect([stepsAfterText(), ref.read(editViewProvider).offset.y]).toEqual([0, 0]);
});

test('a drag that a second finger joins and leaves is one step, without a jump', () => {
  touch('1 down 200 300, 1 move 210 300, 2 down 260 300');
  // The second finger only changes what later movements are measured from: the text has moved by
  // the first finger's 10 and nothing else.
  expect(topmost()).toMatchObject({ x: 160, y: 250, scaleX: 1, rotation: 0 });
  touch('2 move 210 400, 1 up, 2 move 215 400, 2 up');
  // The fingers' distance grows from 50 to 100 and their line turns by 90 degrees. Their midpoint
  // goes from (235, 300) to (210, 350), which shifts the text by (-25, 50), and the remaining
  // finger adds 5: x is 160 - 25 + 5 = 140.
  expect(topmost()).toMatchObject({ x: 140, y: 300, scaleX: 2, scaleY: 2, rotation: Math.PI / 2 });
  expect(stepsAfterText()).toBe(1);
});

test('a text that is deleted under the finger stays deleted', () => {
  touch('1 down 200 300, 1 move 210 300');
  ref.notifier(editImageUiStateProvider).deletePaintObject(text);
  // The gesture is still running, and its further movements must not bring the text back.
  touch('1 move 220 300, 1 up');
  expect([topmost()?.kind, state().lastSelectedPaintObject]).toEqual(['image', undefined]);
});

test('a pinch on the picture zooms, and the pen still draws under its finger', () => {
  // The distance doubles from 100 to 200. The midpoint goes 25 to the left and then back, so the
  // offset ends at 0.
  touch('1 down 150 150, 2 down 250 150, 1 move 100 150, 2 move 300 150, 1 up, 2 up');
  expect(ref.read(editViewProvider)).toEqual({ scale: expect.closeTo(2), offset: { x: 0, y: 0 } });
  expect(stepsAfterText()).toBe(0);

  ref.notifier(editToolsProvider).setMode('drawStandBy');
  // At scale 2, a way of 20 on the screen is 10 on the canvas. The second finger adds no point to
  // the line.
  touch('1 down 0 0, 1 move 20 0, 2 down 300 300, 2 move 350 300, 2 up, 1 move 20 40, 1 up');
  expect(topmost()).toMatchObject({
    kind: 'cachedLine',
    x: 100,
    y: 150,
    points: [
      { x: 0, y: 0 },
      { x: 10, y: 0 },
      { x: 10, y: 20 },
    ],
  });
  expect([stepsAfterText(), ref.read(editToolsProvider).canvasMode]).toEqual([1, 'drawStandBy']);
});

test.each([
  ['moves', { deltaX: 10, deltaY: 25 }, { x: 130, y: 200 }],
  ['moves by lines', { deltaX: 0, deltaY: 1, deltaMode: 1 }, { x: 150, y: 210 }],
  ['zooms with Ctrl', { deltaY: -10, ctrlKey: true }, { scaleX: expect.closeTo(1.221) }],
  ['turns with Shift', { deltaX: 30, deltaY: 0, shiftKey: true }, { rotation: 0.1 }],
  ['pinches in Safari', { scale: 2, rotation: 45 }, { scaleY: 4, rotation: Math.PI / 2 }],
])(
  'a wheel or trackpad %s in one step, unless a finger or the pen is there',
  (_, change, moved) => {
    vi.useFakeTimers();
    // The mouse at (300, 350) is thus at (200, 300) on the canvas, in the middle of the text.
    const area = { getBoundingClientRect: () => ({ left: 100, top: 50 }) };
    const element = Object.assign(new EventTarget(), area);
    followWheel(element as unknown as HTMLElement, touches);
    const send = (type: string, fields: object) =>
      element.dispatchEvent(
        Object.assign(new Event(type), { clientX: 300, clientY: 350, deltaMode: 0, ...fields }),
      );
    const turn = () => {
      if (!('scale' in change)) return send('wheel', change);
      send('gesturestart', { scale: 1, rotation: 0 });
      return send('gesturechange', change);
    };
    // While a finger is down, the wheel must do nothing.
    touch('1 down 200 300');
    turn();
    touch('1 cancel');
    expect(stepsAfterText()).toBe(0);
    // No timer runs between these two turns, so they belong to one gesture and their movements add
    // up: twice 25 pixels up takes y from 250 to 200, and twice a factor of exp(0.1) gives 1.221.
    turn();
    turn();
    expect([topmost(), stepsAfterText()]).toMatchObject([moved, 1]);
    // By now, the text may have left the place under the mouse.
    for (let times = 0; times < 9; times++) {
      // Running the timers ends the wheel's gesture, so each of the nine rounds adds a step to the
      // first one.
      vi.runAllTimers();
      turn();
    }
    expect(stepsAfterText()).toBe(10);
    vi.runAllTimers();
    ref.notifier(editToolsProvider).setMode('drawStandBy');
    // The pen needs a finger to draw with, so a wheel starts no gesture in this mode.
    turn();
    expect(stepsAfterText()).toBe(10);
  },
);
