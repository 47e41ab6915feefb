/*
 * Ties a text field to a CompletionSearch and keeps the options to show. The caller runs search at
 * each keystroke; after the pause the field is read, the word looked up and the options set. A
 * tap, or focus leaving the place, closes the list.
 */
import { type RefObject, useCallback, useEffect, useState } from 'react';
import { valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import { predictWordRepositoryProvider } from '../data/predict_word_repository';
import type { AutocompleteOption } from '../domain/autocomplete_option';
import { CompletionSearch } from '../state/completion_search';

const none: readonly AutocompleteOption[] = [];

/** The completions for the word at a field's cursor. `place` contains the field and their list. */
export function useCompletions(
  field: RefObject<HTMLInputElement | HTMLTextAreaElement | null>,
  place: RefObject<HTMLElement | null>,
) {
  const ref = useProviderRef();
  const [options, setOptions] = useState(none);
  const [completions] = useState(
    () => new CompletionSearch((word) => predictWords(ref, word), setOptions),
  );
  // Stopping comes with clearing, as an answer still under way would otherwise reopen the list.
  const close = useCallback(() => {
    completions.stop();
    setOptions(none);
  }, [completions]);

  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    // A tap may move the cursor to another word.
    field.current?.addEventListener('click', close, { signal });
    place.current?.addEventListener(
      'focusout',
      ({ relatedTarget }) => {
        // Focus moving from the field into the list stays inside; a null target counts as outside.
        if (!place.current?.contains(relatedTarget as Node | null)) close();
      },
      { signal },
    );
    return () => {
      listening.abort();
      completions.stop();
    };
  }, [field, place, close, completions]);

  const search = () =>
    completions.start(() => {
      // Without a field this yields an empty text with the cursor at 0.
      const { value = '', selectionStart } = field.current ?? {};
      return { text: value, cursor: selectionStart ?? value.length };
    });
  return { options, search, close };
}

function predictWords(ref: Ref, word: string): Promise<readonly AutocompleteOption[]> {
  return ref.read(predictWordRepositoryProvider).getPredictWords(word).then(valueOrThrow);
}
