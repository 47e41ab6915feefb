// @vitest-environment happy-dom
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
import { renderPage } from '@/testing/render_page';
import { useCanvasSize } from './canvas/use_canvas_size';
import { EditPage } from './edit_page';

// Vitest hoists these calls above the imports, so EditPage already gets the replacements when it
// loads.
vi.mock('@/shared/data/fetch_picture');
vi.mock('./canvas/edit_canvas');
vi.mock('./canvas/use_canvas_size');

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('of two editors that are open at once, each keeps its own work', async () => {
  vi.stubGlobal('createImageBitmap', async () => ({ width: 800, height: 800, close() {} }));
  // Without a size, EditPage neither loads the picture nor shows its panels. The same object is
  // returned each time, so the page's size effect doesn't run again.
  vi.mocked(useCanvasSize).mockReturnValue({ width: 400, height: 600 });
  const picture = {} as GeneratedImage;
  await renderPage([<EditPage key="a" dto={picture} />, <EditPage key="b" dto={picture} />]);
  // Lets the promises of loading settle, so that the buttons are up to date.
  await act(async () => {});
  const disabled = (name: string) =>
    screen.getAllByRole<HTMLButtonElement>('button', { name }).map((button) => button.disabled);
  expect(disabled('Text')).toEqual([false, false]);
  fireEvent.click(screen.getAllByRole('button', { name: 'Text' })[0]!);
  // Only the first editor got a text, so only its Undo is enabled.
  expect(disabled('Undo')).toEqual([false, true]);
  expect(screen.getAllByRole('textbox')).toHaveLength(1);
});
