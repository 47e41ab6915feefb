/*
 * Reads and writes the negative prompt under a single preference key, with a built-in English list
 * as the starting value.
 */
import { savePersonalText } from '@/shared/config/personal_texts';
import { preferenceProvider } from '@/shared/config/preference_provider';
import type { Ref } from '@/state';

const key = 'nPrompt';

export const defaultNegativePrompt =
  'worst quality, low quality, lowres, bad anatomy, bad hands, text, error, missing fingers, extra digits, signature, watermark, blurry';

/** The negative prompt that the person last used on this device. */
export function getNegativePrompt(ref: Ref): string {
  // Only null or undefined brings in the default, so an empty text from getText stays empty.
  return ref.read(preferenceProvider).getText(key) ?? defaultNegativePrompt;
}

export function saveNegativePrompt(ref: Ref, text: string): Promise<void> {
  return savePersonalText(ref, key, text);
}
