// @vitest-environment happy-dom
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import type { Result } from '@/shared/domain/result';
import { s3Converter } from '@/shared/presentation/pictures/s3_converter';
import { selectImage } from '@/shared/presentation/pictures/select_image';
import { renderPage } from '@/testing/render_page';
import { getPrompt } from '../data/get_prompt';
import { PositivePromptTextFormField } from './positive_prompt_text_form_field';

// The three mocked modules cover choosing, uploading and describing a picture. They do nothing
// real, and the test decides what each answers and when.
vi.mock('@/shared/presentation/pictures/s3_converter');
vi.mock('@/shared/presentation/pictures/select_image');
vi.mock('../data/get_prompt');

afterEach(cleanup);

/**
 * Owns the text and the layout as a screen would. The Split button only switches to the two-shot,
 * never back.
 */
function Prompts({ onDescribed }: { readonly onDescribed: (description: string) => void }) {
  const [isTwoShot, setTwoShot] = useState(false);
  const [text, onChanged] = useState('');
  return (
    <>
      <button type="button" onClick={() => setTwoShot(true)}>
        Split
      </button>
      <PositivePromptTextFormField
        whole={{ text, onChanged }}
        onDescribed={onDescribed}
        isTwoShot={isTwoShot}
      />
    </>
  );
}

test('a description arrives, even if the prompt was split for two characters meanwhile', async () => {
  const onDescribed = vi.fn();
  vi.mocked(selectImage).mockResolvedValue(new File([], 'fox.png'));
  vi.mocked(s3Converter).mockResolvedValue('https://storage.example.com/fox.png');
  // Assigned inside the promise below, so the description stays pending until the test calls it.
  let answer: (prompt: Result<string>) => void;
  vi.mocked(getPrompt).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await renderPage(<Prompts onDescribed={onDescribed} />);
  fireEvent.click(screen.getByRole('button', { name: en.image2Prompt }));
  // Choosing and uploading are asynchronous. Without this wait the split could come before the
  // request, and the test would miss the case of a layout that changes while an answer is pending.
  await vi.waitFor(() => expect(getPrompt).toHaveBeenCalled());
  fireEvent.click(screen.getByRole('button', { name: 'Split' }));
  // The button that began the request belonged to the replaced layout by now.
  await act(async () => answer({ ok: true, value: 'a fox' }));
  expect(onDescribed).toHaveBeenCalledExactlyOnceWith('a fox');
});
