// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { followScreen } from './scale';

test('knows how much the keyboard covers, also where the view is panned afterwards', () => {
  const view = Object.assign(new EventTarget(), { scale: 1, height: 844, offsetTop: 0 });
  vi.stubGlobal('visualViewport', view);
  vi.stubGlobal('innerHeight', 844);
  followScreen();
  const keyboardAfter = (change: string, values: Partial<typeof view>) => {
    Object.assign(view, values).dispatchEvent(new Event(change));
    return document.documentElement.style.getPropertyValue('--keyboard');
  };
  expect(keyboardAfter('resize', { height: 508 })).toBe('336px');
  expect(keyboardAfter('scroll', { offsetTop: 336 })).toBe('0px');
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
