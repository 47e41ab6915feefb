/*
 * Runs the undo history through short scripts of one character per step, and compares the outcome
 * with a string in which brackets mark the current version.
 */
import { expect, test } from 'vitest';
import { addHistory, type DesignHistory, redo, undo } from './character_generate_history';
import { emptySelection } from './empty_selection';

/**
 * `<` undoes, `>` redoes, and another character adds a version with that picture id. In `abc<d`
 * the undo makes b current, so adding d cuts off c: `ab[d]`.
 */
function after(steps: string): string {
  // With -1, the first version added gets index 0.
  let history: DesignHistory = { entries: [], currentIndex: -1 };
  for (const step of steps) {
    const entry = {
      selection: emptySelection,
      standingImage: { pictureId: step },
      distortingImage: {},
      isOriginal: false,
    };
    if (step === '<') history = undo(history);
    else history = step === '>' ? redo(history) : addHistory(history, entry);
  }
  const ids = history.entries.map(({ standingImage }) => standingImage.pictureId);
  return ids.map((id, index) => (index === history.currentIndex ? `[${id}]` : id)).join('');
}

test.each([
  ['undo stops at the first version', 'ab<<<', '[a]b'],
  ['redo stops at the last one', 'abc<<>>>', 'ab[c]'],
  ['a new version drops those to redo', 'abc<d', 'ab[d]'],
  ['an existing version drops nothing', 'abc<<b', 'a[b]c'],
])('%s', (_, steps, history) => {
  expect(after(steps)).toBe(history);
});
