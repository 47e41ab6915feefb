// @vitest-environment happy-dom
import { cleanup, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { useState } from 'react';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { AppTextFormField, type AppTextFormFieldProps } from './app_text_form_field';

afterEach(() => {
  // A field left from an earlier test would make `field()` find two and throw.
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * Plays the form that owns the text. "Send" empties it from outside the field, as a form does
 * after sending. `value` and `onChanged` come after the spread, so no test can replace them.
 */
function Form(props: Partial<AppTextFormFieldProps> & { readonly first?: string }) {
  const [text, setText] = useState(props.first ?? '');
  return (
    <form data-testid="form" noValidate>
      <AppTextFormField {...props} hintText="Name" value={text} onChanged={setText} />
      <button type="button" onClick={() => setText('')}>
        Send
      </button>
    </form>
  );
}

/**
 * Looks the field up anew at each call, and throws unless exactly one matches.
 */
const field = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Name' });

test('says what is wrong once the form asks, and keeps up with the text from then on', async () => {
  await renderPage(<Form validator={(text) => (text.length < 3 ? 'Too short' : undefined)} />);
  await userEvent.type(field(), 'a');
  expect(screen.queryByText('Too short')).toBeNull();

  const form = screen.getByTestId<HTMLFormElement>('form');
  // The validator's message is stored as the input's custom validity, so this call fires `invalid`
  // on it, and the field's listener for that event reveals the message.
  expect(form.checkValidity()).toBe(false);
  // The event comes from outside React's own handlers, so the message may need a moment to render.
  await screen.findByText('Too short');
  expect(field().getAttribute('aria-invalid')).toBe('true');

  await userEvent.type(field(), 'bc');
  expect(screen.queryByText('Too short')).toBeNull();
  expect(form.checkValidity()).toBe(true);
});

// A text is compared with the one before the typing began, here "a". Backspace gives "", which
// differs; "a" is back at the start; "ab" differs again. The "" that Send sets isn't what was
// typed last, so it doesn't count.
test('only what was typed counts as touched, not what the form puts there', async () => {
  const { router } = await renderPage(<Form first="a" />);
  const states: boolean[] = [];
  const look = () => states.push(router.root.hasTouchedForm);
  for (const keys of ['{Backspace}', 'a', 'b']) {
    await userEvent.type(field(), keys);
    look();
  }
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  look();
  expect(states).toEqual([true, false, true, false]);
});

test("an Enter sends what is still composed, unless it is the input method's own", async () => {
  const sent: string[] = [];
  await renderPage(<Form maxLength={2} onFieldSubmitted={(text) => sent.push(text)} />);
  const enter = { key: 'Enter', isComposing: true };
  fireEvent.compositionStart(field());
  fireEvent.input(field(), { target: { value: 'abc' } });
  // This Enter belongs to the input method, so the composition must stay open and nothing is sent.
  fireEvent.keyDown(field(), { ...enter, keyCode: 229 });
  expect(sent).toEqual([]);
  // Ends the composition first, which cuts "abc" to the limit of 2, and only then submits.
  fireEvent.keyDown(field(), { ...enter, keyCode: 13 });
  expect(sent).toEqual(['ab']);

  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  // The Enter has already settled this word. Its late end must not bring the sent text back into
  // the emptied field.
  fireEvent.compositionEnd(field(), { data: 'abc' });
  expect(field().value).toBe('');
});

test.each([
  { keyboardType: 'email', kept: 'name@example.com' },
  { keyboardType: 'username', kept: ' name@\u200bexample.com  ' },
  { isPassword: true, kept: ' name@\u200bexample.com  ' },
] as const)('keyboards spoil no address, name or password', async ({ kept, ...kind }) => {
  await renderPage(<Form {...kind} />);
  // A password input has no textbox role, so `field()` wouldn't find it.
  const input = screen.getByLabelText<HTMLInputElement>('Name');
  expect(input.getAttribute('autocorrect')).toBe('off');

  fireEvent.compositionStart(input);
  fireEvent.input(input, { target: { value: ' name@\u200bexample.com ' } });
  fireEvent.compositionEnd(input);
  // The email field trims this space again. In the other two it is the second space at the end of
  // `kept`.
  await userEvent.type(input, ' ');
  expect(input.value).toBe(kept);
});

test("a field that is cleared ends an old iPhone's word, unless its user clears it", async () => {
  // Answers yes to the condition that `endWord` asks about, so that its change of focus runs here.
  vi.stubGlobal('CSS', { supports: (condition: string) => condition.includes('touch-callout') });
  await renderPage(<Form />);
  const left = vi.fn();
  field().addEventListener('blur', left);
  // The Backspace also leaves an empty text, but one that came from the field itself, so the focus
  // must stay.
  await userEvent.type(field(), 'a{Backspace}b');
  expect(left).not.toHaveBeenCalled();

  // Unlike a real tap, `fireEvent.click` doesn't move the focus, so the field is still active when
  // it is cleared.
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  expect(left).toHaveBeenCalledOnce();
  expect(document.activeElement).toBe(field());

  await userEvent.type(field(), 'c');
  field().blur();
  // A field without the focus must not take it when the form clears it.
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  expect(document.activeElement).not.toBe(field());
});

describe('the limit of characters', () => {
  // One character to the reader but 8 UTF-16 units, so a limit that used `length` would cut it
  // apart.
  const family = '👨‍👩‍👧';
  // A "|" marks the caret, which ends the inserted part. Only that part is cut, and a text already
  // over the limit may keep its length but not grow: "abcdef" with "bc" replaced by "XYZ" would
  // have 7 characters, so "Z" goes and 6 remain.
  test.each([
    { first: '', typed: 'abcdef', kept: 'abcd' },
    { first: '', typed: `${family}${family}${family}${family}${family}`, kept: family.repeat(4) },
    { first: 'abcd', typed: 'abXcd', kept: 'abcd' },
    { first: 'abcdef', typed: 'abcde', kept: 'abcde' },
    { first: 'abcdef', typed: 'abcdefg', kept: 'abcdef' },
    { first: 'abc', typed: 'XY|abc', kept: 'X|abc' },
    { first: 'abcd', typed: 'aXYc|d', kept: 'aXY|d' },
    { first: 'abcdef', typed: 'aXYZ|def', kept: 'aXY|def' },
    { first: 'ab', typed: 'abXab|', kept: 'abXa|' },
    {
      first: `a${family}b`,
      typed: `a${family}${family}|${family}b`,
      kept: `a${family}|${family}b`,
    },
  ])('makes of "$typed" after "$first" "$kept"', async ({ first, typed, kept }) => {
    await renderPage(<Form first={first} maxLength={4} />);
    const [text, caret] = [typed.replace('|', ''), typed.indexOf('|')];
    const selection = caret === -1 ? {} : { selectionStart: caret, selectionEnd: caret };
    fireEvent.input(field(), { target: { value: text, ...selection } });
    expect(field().value).toBe(kept.replace('|', ''));
    // The caret keeps its distance from the end: in "aXYZ|def" 3 units follow it, so in the 6 of
    // "aXYdef" it stands at 3.
    if (caret !== -1) expect(field().selectionEnd).toBe(kept.indexOf('|'));
  });

  test("refuses an iPhone's correction instead of cutting it", async () => {
    await renderPage(<Form first="a im" maxLength={4} />);
    const correct = (value: string) =>
      fireEvent.input(field(), { target: { value }, inputType: 'insertReplacementText' });
    // Has 5 characters where 4 are allowed, so the old text returns whole. The next correction has
    // 4 and is accepted.
    correct("a I'm");
    expect(field().value).toBe('a im');
    correct('a in');
    expect(field().value).toBe('a in');
  });

  test('waits until an input method has finished composing', async () => {
    await renderPage(<Form maxLength={2} />);
    fireEvent.compositionStart(field());
    // Three characters exceed the limit of 2, but the word they become has two. A cut at this
    // point would spoil the conversion.
    fireEvent.input(field(), { target: { value: 'にほん' } });
    expect(field().value).toBe('にほん');
    fireEvent.input(field(), { target: { value: '日本' } });
    fireEvent.compositionEnd(field());
    expect(field().value).toBe('日本');
  });

  test('holds again after a text that was sent before its last word was finished', async () => {
    await renderPage(<Form maxLength={2} />);
    fireEvent.compositionStart(field());
    fireEvent.input(field(), { target: { value: 'a' } });
    // No `compositionEnd` follows. The replaced text alone must end the composition, or "abc"
    // would pass uncut as a word in progress.
    fireEvent.click(screen.getByRole('button', { name: 'Send' }));
    fireEvent.input(field(), { target: { value: 'abc' } });
    expect(field().value).toBe('ab');
  });

  test('holds for a suggestion that completes the word being composed', async () => {
    await renderPage(<Form maxLength={2} />);
    fireEvent.compositionStart(field());
    fireEvent.input(field(), { target: { value: 'a' } });
    // Like a script's event, and unlike a keyboard's, this has no type of input.
    fireEvent.change(field(), { target: { value: 'abc' } });
    expect(field().value).toBe('ab');
  });
});
