// @vitest-environment happy-dom

import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { AppCupertinoContextMenu } from './app_cupertino_context_menu';
import { ContextMenuSheet } from './context_menu_sheet';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/** The events that a browser fires when a finger is lifted: it also leaves the button. */
function lift(button: HTMLElement) {
  fireEvent.pointerUp(button, { pointerType: 'touch' });
  fireEvent.pointerLeave(button, { pointerType: 'touch' });
}

test.each([
  { pressed: 300, drift: 0, opens: false },
  { pressed: 500, drift: 0, opens: true },
  { pressed: 900, drift: 8, opens: true },
  { pressed: 900, drift: 30, opens: false },
])('a press of $pressed ms that drifts $drift px opens the menu: $opens', async (press) => {
  const { pressed, drift, opens } = press;
  await renderPage(
    <AppCupertinoContextMenu
      label="A fox"
      onTap={() => {}}
      actions={[{ label: 'Like', onPress: () => {} }]}
    >
      {() => <p>Fox</p>}
    </AppCupertinoContextMenu>,
  );
  vi.useFakeTimers();
  const tile = screen.getByRole('button', { name: 'A fox' });
  fireEvent.pointerDown(tile, { pointerType: 'touch', button: 0 });
  fireEvent.pointerMove(tile, { pointerType: 'touch', clientX: drift });
  act(() => void vi.advanceTimersByTime(pressed));
  lift(tile);
  act(() => void vi.advanceTimersByTime(1000));
  expect(screen.queryByRole('menu') !== null).toBe(opens);
});

test('of quick taps on the actions only the first counts', async () => {
  const onPress = vi.fn(() => new Promise(() => {}));
  const actions = ['Like', 'Pin'].map((label) => ({ label, onPress }));
  await renderPage(<ContextMenuSheet actions={actions} onDone={() => {}} />);
  for (const name of ['Like', 'Like', 'Pin'])
    fireEvent.click(screen.getByRole('menuitem', { name }));
  expect(onPress).toHaveBeenCalledOnce();
});
