import { asyncProvider } from '@/state';
import { getCharacterPrompt } from '../data/catalogue';

/** The catalogue of all options for a character. */
export const characterPromptOptionsProvider = asyncProvider(getCharacterPrompt, {
  name: 'characterPromptOptionsProvider',
});
