import { asyncProvider } from '@/state';
import { getCharacterPrompt } from '../data/catalogue';

/** The catalogue of all that a character can be made of. */
export const characterPromptOptionsProvider = asyncProvider(getCharacterPrompt, {
  name: 'characterPromptOptionsProvider',
});
