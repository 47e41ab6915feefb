// @vitest-environment happy-dom
import { cleanup, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { renderPage } from '@/testing/render_page';
import { DialogueFields } from './dialogue_fields';

// Unmounts the page after each test, so that queries on screen don't find buttons of an earlier
// one.
afterEach(cleanup);

test('a situation stays with its line when another device has changed the lines meanwhile', async () => {
  const onChanged = vi.fn();
  const shown = [{ line: 'Hold on!' }, { line: 'Aye.' }];
  const { router } = await renderPage(<DialogueFields dialogues={shown} onChanged={onChanged} />);
  // Stands in for the situation page: the push answers at once with the chosen text.
  vi.spyOn(router.root, 'push').mockResolvedValue('At sea');
  // Index 1 is the second row, 'Aye.', so the edit remembers both that line and that position.
  await userEvent.click(screen.getAllByRole('button', { name: en.doNotSelectSituation })[1]!);
  // The edit is a function of the current rows, so one choice can be tried on several lists.
  const [edit] = onChanged.mock.lastCall!;
  const chosen = { line: 'Aye.', situation: 'At sea' };
  const added = { line: 'Land ahoy!' };
  expect(edit([{ line: 'Aye.' }, added])).toEqual([chosen, added]);
  expect(edit([added])).toEqual([added, chosen]);
  // Lines that aren't written yet look the same.
  expect(edit([{ line: 'Aye.' }, { line: 'Aye.' }])).toEqual([{ line: 'Aye.' }, chosen]);
});
