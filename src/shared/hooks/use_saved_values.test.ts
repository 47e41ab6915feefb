// @vitest-environment happy-dom
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useSavedValues } from './use_saved_values';

test.each([
  ['untouched', 'A', [['saved', 'B', 'B']]],
  [
    'changed, saved, and untouched again',
    'A',
    [
      ['typed', 'C', 'C'],
      ['saved', 'B', 'C'],
      ['saved', 'C', 'C'],
      ['saved', 'D', 'D'],
    ],
  ],
  [
    'turned back while an earlier change is being saved',
    'B',
    [
      ['typed', 'A', 'A'],
      ['saved', 'B', 'A'],
    ],
  ],
] as const)('a form follows what is saved only if it is %s', (_, first, steps) => {
  const { result, rerender } = renderHook(
    ({ saved }) => useSavedValues({ text: saved }, { text: first }),
    { initialProps: { saved: 'A' } },
  );
  for (const [event, text, shown] of steps) {
    if (event === 'saved') rerender({ saved: text });
    else act(() => result.current[1]({ text }));
    expect(result.current[0].text).toBe(shown);
  }
});
