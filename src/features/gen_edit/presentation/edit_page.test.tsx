// @vitest-environment happy-dom
import { act, cleanup } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { stateProvider } from '@/state';
import { useWatch } from '@/state/react';
import { renderPage } from '@/testing/render_page';
import { bubbleShapesProvider } from '../state/bubble_shapes';
import { editImageUiStateProvider } from '../state/edit_image_ui_state';
import { useCanvasSize } from './canvas/use_canvas_size';
import { EditPage } from './edit_page';

vi.mock('@/shared/data/fetch_picture');
vi.mock('./canvas/edit_canvas');
vi.mock('./canvas/use_canvas_size');

afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const visitProvider = stateProvider(() => 1, { name: 'visitProvider' });

function Visit() {
  return <EditPage key={useWatch(visitProvider)} dto={{} as GeneratedImage} />;
}

test('an editor that is opened anew at once keeps the shapes as long as their objects', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const settle = () => act(() => vi.advanceTimersByTimeAsync(10_000));
  vi.stubGlobal('createImageBitmap', async () => ({ width: 800, height: 800, close() {} }));
  vi.mocked(useCanvasSize).mockReturnValue({ width: 400, height: 600 });
  const { container } = await renderPage(<Visit />);
  await settle();
  const objects = container.read(editImageUiStateProvider);
  const free = vi.spyOn(container.read(bubbleShapesProvider).value!, 'free');

  // Until it is laid out, the new editor has neither canvas nor tools.
  vi.mocked(useCanvasSize).mockReturnValue(undefined);
  act(() => container.notifier(visitProvider).set(2));
  await settle();
  expect(container.read(editImageUiStateProvider)).toBe(objects);
  expect(free).not.toHaveBeenCalled();

  cleanup();
  await settle();
  expect(free).toHaveBeenCalledOnce();
});
