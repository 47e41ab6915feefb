/*
 * Derives the mention word from the field's text, caret and focus. Document events restart a
 * timer, and the field is read once they stop.
 */
import { type RefObject, useEffect, useState } from 'react';
import { getMentionText } from '../../domain/mention_word';

/**
 * In milliseconds. With events at 0 and 300, the field is read at 800.
 */
const pause = 500;
const changes = ['input', 'selectionchange', 'focusin', 'focusout'];

/** The mention being typed, updated when typing pauses, and a function that clears it. */
export function useMentionWord(
  field: RefObject<HTMLTextAreaElement | null>,
  suggestions: RefObject<HTMLElement | null>,
) {
  const [word, setWord] = useState('');
  useEffect(() => {
    const read = () => {
      const { activeElement } = document;
      const element = field.current;
      // Moving through the suggestions by keyboard doesn't end the mention.
      if (element === null || suggestions.current?.contains(activeElement)) return;
      const typed = getMentionText(element.value, element.selectionStart);
      // A field without the focus has no mention, so leaving it closes the suggestions after the
      // pause.
      setWord(element === activeElement ? (typed ?? '') : '');
    };
    let timer = setTimeout(read, pause);
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(read, pause);
    };
    // One signal removes the listeners of all the event types.
    const listening = new AbortController();
    for (const type of changes) document.addEventListener(type, wait, { signal: listening.signal });
    return () => {
      clearTimeout(timer);
      listening.abort();
    };
  }, [field, suggestions]);
  return [word, () => setWord('')] as const;
}
