// @vitest-environment happy-dom
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { watchDragDown } from '../gestures/watch_drag_down';
import { showAppBottomSheet } from './show_app_bottom_sheet';
import { showAppListBottomSheet } from './show_app_list_bottom_sheet';

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('a row that is tapped twice acts once', async () => {
  const { router } = await renderPage(null);
  const onTap = vi.fn();
  act(() =>
    showAppListBottomSheet(router.root.top!.context, [{ icon: null, label: 'Block', onTap }]),
  );
  const row = screen.getByRole('button', { name: 'Block' });
  vi.useFakeTimers();
  fireEvent.click(row);
  fireEvent.click(row);
  act(() => void vi.advanceTimersByTime(1000));
  expect(onTap).toHaveBeenCalledOnce();
});

test('what a row opens takes over the history entry of its sheet', async () => {
  const { router } = await renderPage(null);
  const { context } = router.root.top!;
  const onTap = () => void showAppBottomSheet(context, () => null, { label: 'Reasons' });
  act(() => showAppListBottomSheet(context, [{ icon: null, label: 'Report', onTap }]));
  vi.useFakeTimers();
  fireEvent.click(screen.getByRole('button', { name: 'Report' }));
  expect(router.backSteps).toBe(1);
  act(() => void vi.advanceTimersByTime(1000));
  screen.getByRole('dialog', { name: 'Reasons' });
  expect(router.backSteps).toBe(1);
});

test('a list that is pulled leaves the sheet around it in place', async () => {
  const { router } = await renderPage(null);
  act(() => void showAppBottomSheet(router.root.top!.context, () => <ul />, { label: 'Comments' }));
  const list = screen.getByRole('list');
  const move = vi.fn();
  const stop = watchDragDown(list, { move, end() {} });
  fireEvent.pointerDown(list, { pointerType: 'mouse', button: 0, clientY: 0 });
  fireEvent.pointerMove(list, { pointerType: 'mouse', clientY: 100 });
  stop();
  expect(move).toHaveBeenCalled();
  expect(list.closest<HTMLElement>('[data-sheet]')!.style.transform).toBe('');
});
