/*
 * Tells the shared selection which character the page on screen shows, or that it shows none, and
 * repeats this when the id or the visibility changes.
 */
import { useEffect } from 'react';
import { selectedCharacterProvider } from '@/features/gen_common/state/selected_character';
import { usePageIsVisible } from '@/router';
import { useProviderRef } from '@/state/react';

/** Random prompts mention a person only if the picture has a character. */
export function useTellWhoIsChosen(characterId: number | undefined): void {
  const ref = useProviderRef();
  const isVisible = usePageIsVisible();
  useEffect(() => {
    // A hidden page stays silent, so it can't overwrite the visible page's choice.
    if (!isVisible) return;
    const selected = ref.notifier(selectedCharacterProvider);
    if (characterId === undefined) selected.setNoCharacter();
    else selected.setOriginalCharacter(characterId);
  }, [ref, isVisible, characterId]);
}
