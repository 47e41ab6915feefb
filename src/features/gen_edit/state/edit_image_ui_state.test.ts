/*
 * Tests the notifier of the editor in a real container, with only the fetching and decoding of
 * pictures replaced. Each test starts with a loaded picture and an open listener. The order of the
 * objects is read as a string of their ids, so "abc~" means three texts below a stroke.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fetchPicture } from '@/shared/data/fetch_picture';
import { Container } from '@/state';
import { black } from '../domain/color';
import { canRedo, canSave, canUndo, currentPaintObjects } from '../domain/edit_history';
import { origin } from '../domain/geometry';
import { newLine, newText } from '../domain/new_objects';
import { withText } from '../domain/text_layout';
import type { EditImageUiStateNotifier } from './edit_image_ui_state';
import { newEditor } from './editor';

// After the reset before each test, the mocked fetch returns undefined, which is enough as the
// stubbed createImageBitmap ignores its argument.
vi.mock('@/shared/data/fetch_picture');

const canvas = { width: 400, height: 600 };
const text = (id: string) => ({ ...newText(origin), id });
/**
 * The stroke is no layer, which matters for the moves below.
 */
const stroke = { ...newLine(origin, { color: black, strokeWidth: 5, isStraight: false }), id: '~' };
const close = vi.fn();

const { editImageUiStateProvider } = newEditor();
let ref: Container;
let editor: EditImageUiStateNotifier;
let leave: () => void;

const state = () => ref.read(editImageUiStateProvider);
/** The ids of all objects on the picture. */
const order = () =>
  currentPaintObjects(state())
    .slice(1)
    .map(({ id }) => id)
    .join('');

beforeEach(async () => {
  vi.resetAllMocks();
  // All pictures share one close function, so its calls can be counted.
  vi.stubGlobal('createImageBitmap', async () => ({ width: 800, height: 800, close }));
  ref = new Container([]);
  // The listener keeps the provider in use; calling leave ends that and frees the bitmaps.
  leave = ref.listen(editImageUiStateProvider, () => {});
  editor = ref.notifier(editImageUiStateProvider);
  await editor.setup(canvas, 'edited.png');
});
afterEach(() => vi.unstubAllGlobals());

test('typing is part of the step that added the text, and a new step ends redo', () => {
  editor.addPaintObject(text('a'));
  editor.updatePaintObjectWithoutHistory(withText(text('a'), 'Hi'));
  editor.undo();
  // One undo removes both the text and its typing, and no step is left.
  expect([order(), canUndo(state())]).toEqual(['', false]);
  editor.redo();
  expect(currentPaintObjects(state())[1]).toMatchObject({ text: 'Hi' });
  expect(state().lastSelectedPaintObject).toBeUndefined();

  // The undo brings a back and leaves the deletion to be redone. Adding b drops that, so the redo
  // further down does nothing, and b stays selected.
  editor.deletePaintObject(text('a'));
  editor.undo();
  editor.addPaintObject(text('b'));
  expect([order(), canRedo(state())]).toEqual(['ab', false]);
  editor.redo();
  expect(state().lastSelectedPaintObject?.id).toBe('b');
});

// The indexes count layers, and the new one names a gap before the move: from 0 to 2 puts a
// between b and c. Gap 3 comes after the last layer and leads past the stroke too.
test.each<[string, () => void, string]>([
  ['forward past a stroke', () => editor.bringPaintObjectToFront(text('c')), 'ab~c'],
  ['forward at the front', () => editor.bringPaintObjectToFront(stroke), 'abc~'],
  ['back', () => editor.sendPaintObjectToBack(text('b')), 'bac~'],
  ['back at the picture', () => editor.sendPaintObjectToBack(text('a')), 'abc~'],
  ['to the right', () => editor.reorderPaintObjects(0, 2), 'bac~'],
  ['to the left', () => editor.reorderPaintObjects(2, 0), 'cab~'],
  ['past the last layer', () => editor.reorderPaintObjects(0, 3), 'bc~a'],
  ['to its own place', () => editor.reorderPaintObjects(1, 1), 'abc~'],
])('a move %s is a step only if the order changes', (_, move, expected) => {
  for (const object of [text('a'), text('b'), text('c'), stroke]) editor.addPaintObject(object);
  move();
  expect(order()).toBe(expected);
  editor.undo();
  // If the move changed nothing, the last step is still the adding of the stroke, so the undo
  // leaves "abc". Otherwise it takes back the move alone.
  expect(order()).toBe(expected === 'abc~' ? 'abc' : 'abc~');
});

test('a reset keeps the edits from being saved until its picture is there, or has failed to come', async () => {
  for (const answer of [async () => new Blob(), () => Promise.reject(new Error('offline'))]) {
    vi.mocked(fetchPicture).mockImplementationOnce(answer);
    const reset = editor.setup(canvas, 'generated.png');
    // The state is marked as loading before setup first waits, so this holds without an await.
    expect(canSave(state())).toBe(false);
    await reset;
    expect(canSave(state())).toBe(true);
  }
});

test('neither a slow load nor a failed one overwrites changes made after a reset', async () => {
  let arrive = (_: Blob) => {};
  vi.mocked(fetchPicture).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const slow = editor.setup(canvas, 'edited.png');
  editor.addPaintObject(text('a'));
  await editor.setup(canvas, 'generated.png');
  editor.addPaintObject(text('b'));
  // The slow picture arrives when the second setup has replaced the history, and a with it. It
  // must not remove b, nor may the failure that follows.
  arrive(new Blob());
  await slow;
  vi.mocked(fetchPicture).mockRejectedValueOnce(new Error('offline'));
  await editor.setup(canvas, 'generated.png');
  expect(order()).toBe('b');
});

test('closing frees the picture, and the strokes that were undone too', async () => {
  const closeStroke = vi.fn();
  const image = { close: closeStroke } as unknown as ImageBitmap;
  editor.addPaintObject({ ...stroke, kind: 'cachedLine', image });
  // The stroke is now only in a step that can be redone, so its bitmap must stay open until the
  // editor is left.
  editor.undo();
  expect(close).not.toHaveBeenCalled();
  leave();
  // The picture is in several steps of the history but has to be closed once.
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
  expect(closeStroke).toHaveBeenCalledOnce();
});
