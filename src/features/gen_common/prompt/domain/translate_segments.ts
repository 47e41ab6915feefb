/*
 * Builds the map from typed parts to English text, calling the translator only for parts with
 * non-ASCII characters. One failed part clears the success flag but doesn't stop the others.
 */
import type { Ref } from '@/state';
import { translateText } from '../data/translate_text';
import { isNotEnglish, type PromptSegments } from './prompt_segments';

interface TranslatedPrompt {
  readonly segments: PromptSegments;
  readonly isTranslationSuccess: boolean;
}

/** Translates the parts that aren't English. A part that can't be translated is left unchanged. */
export async function translateSegments(
  ref: Ref,
  parts: readonly string[],
): Promise<TranslatedPrompt> {
  // A repeated part keeps one entry at its first position: "cat", "dog", "cat" gives two entries.
  const segments = new Map<string, string>();
  let isTranslationSuccess = true;
  for (const part of parts) {
    let english = part;
    if (isNotEnglish(part)) {
      // Awaited inside the loop, so requests run one after another.
      const translation = await translateText(ref, part);
      if (translation.ok) {
        english = translation.value;
      } else {
        isTranslationSuccess = false;
        console.debug(`プロンプトの翻訳に失敗しました: ${translation.error}`);
      }
    }
    segments.set(part, english);
  }
  return { segments, isTranslationSuccess };
}
