// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { followScreen } from './scale';

test('knows how much the keyboard covers, also where the view is panned afterwards', () => {
  const view = Object.assign(new EventTarget(), { scale: 1, height: 844, offsetTop: 0 });
  vi.stubGlobal('visualViewport', view);
  vi.stubGlobal('innerHeight', 844);
  onTestFinished(followScreen());
  const keyboardAfter = (change: string, values: Partial<typeof view>) => {
    Object.assign(view, values).dispatchEvent(new Event(change));
    return document.documentElement.style.getPropertyValue('--keyboard');
  };
  expect(keyboardAfter('resize', { height: 508 })).toBe('336px');
  expect(keyboardAfter('scroll', { offsetTop: 336 })).toBe('0px');
});

test('when iOS has closed the keyboard, the page moves back, but not under a finger', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const view = Object.assign(new EventTarget(), { scale: 1, height: 508, offsetTop: 0 });
  vi.stubGlobal('visualViewport', view);
  vi.stubGlobal('innerHeight', 844);
  const scrollTo = vi.spyOn(window, 'scrollTo').mockReturnValue();
  onTestFinished(followScreen());
  const [first, second] = [0, 1].map(() =>
    document.body.appendChild(document.createElement('input')),
  );
  const touch = (type: string, touches: object[]) =>
    window.dispatchEvent(Object.assign(new Event(type), { touches }));

  first!.focus();
  view.dispatchEvent(new Event('resize'));
  second!.focus();
  vi.advanceTimersByTime(1000);
  touch('touchstart', [{}]);
  second!.blur();
  view.dispatchEvent(new Event('resize'));
  view.height = 844;
  vi.advanceTimersByTime(1000);
  touch('touchend', []);
  vi.advanceTimersByTime(300);
  expect(scrollTo).not.toHaveBeenCalled();
  vi.advanceTimersByTime(100);
  expect(scrollTo).toHaveBeenCalledExactlyOnceWith(0, 0);
  expect(document.documentElement.style.getPropertyValue('--keyboard')).toBe('0px');
});

test('a phone that is turned while somebody types keeps its scale', () => {
  const field = document.body.appendChild(document.createElement('input'));
  const scales = [
    [390, 844],
    [390, 510],
    [844, 190],
    [844, 390],
  ].map(([width, height], step) => {
    vi.stubGlobal('innerWidth', width);
    vi.stubGlobal('innerHeight', height);
    if (step === 0) onTestFinished(followScreen());
    else window.dispatchEvent(new Event('resize'));
    field.focus();
    return document.documentElement.style.getPropertyValue('--s');
  });
  expect(new Set(scales).size).toBe(1);
});
