// @vitest-environment happy-dom
import { cleanup, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { afterEach, expect, test } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { SearchField } from './search_field';

afterEach(cleanup);

/** Two pages can share their text, like those with the themes. */
function Search() {
  const [text, setText] = useState('');
  // Both fields show the same text, so typing in one also changes the other, where nobody typed.
  const field = { text, onChanged: setText, onSubmitted: () => {} };
  return (
    <>
      <SearchField hint="Here" {...field} />
      <SearchField hint="There" {...field} />
      <button type="button" onClick={() => setText('')}>
        Clear
      </button>
    </>
  );
}

test('only words that were typed and not yet searched are unsaved work', async () => {
  const { router } = await renderPage(<Search />);
  // The first entry is the state before any key.
  const states = [router.root.hasUnsavedWork];
  const field = screen.getByPlaceholderText('Here');
  // "fox" is unsaved until Enter searches it. "foxes" is unsaved again, and two Backspaces lead
  // back to the searched "fox", which is not.
  for (const keys of ['fox', '{Enter}', 'es', '{Backspace}{Backspace}']) {
    await userEvent.type(field, keys);
    states.push(router.root.hasUnsavedWork);
  }
  // The page empties the text here, which isn't typing, although "" differs from the searched
  // "fox".
  fireEvent.click(screen.getByText('Clear'));
  states.push(router.root.hasUnsavedWork);
  expect(states).toEqual([false, true, false, true, false, false]);
});
