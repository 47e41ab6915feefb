import { useState } from 'react';
import { useProviderRef } from '@/state/react';
import { getNegativePrompt } from '../data/negative_prompt';
import type { EditedText } from '../domain/edited_text';

/** The negative prompt of a screen. It starts with the given text, or else the one used last. */
export function useNegativePromptController(initialText?: string): EditedText {
  const ref = useProviderRef();
  const [text, onChanged] = useState(() => initialText ?? getNegativePrompt(ref));
  return { text, onChanged };
}
