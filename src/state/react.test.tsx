// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Container, stateProvider } from '.';
import { ProviderScope, useWatch } from './react';

test('a selector may make a new array, and renders again only when its items change', () => {
  const container = new Container();
  const numbers = stateProvider(() => [1, 2]);
  const rendered: number[][] = [];
  // The selector builds a new array at each call, so comparing by identity alone would see a
  // change every time.
  renderHook(() => rendered.push(useWatch(numbers, (all) => all.filter((n) => n % 2 === 0))), {
    wrapper: ({ children }) => <ProviderScope container={container}>{children}</ProviderScope>,
  });
  // The 3 is filtered out, so the selection stays [2] and nothing renders; the next change selects
  // [2, 4] and renders once.
  act(() => container.notifier(numbers).set([1, 2, 3]));
  act(() => container.notifier(numbers).set([2, 4]));
  expect(rendered).toEqual([[2], [2, 4]]);
});
