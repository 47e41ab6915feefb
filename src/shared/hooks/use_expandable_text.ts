import { useLayoutEffect, useRef, useState } from 'react';

/**
 * In pixels. Line heights are fractions, and `scrollHeight` and `clientHeight` round them
 * differently.
 */
const rounding = 2;

/** For a paragraph that is clamped to a number of lines until it is expanded. */
export function useExpandableText(text: string) {
  const paragraph = useRef<HTMLParagraphElement>(null);
  const [isExpanded, setExpanded] = useState(false);
  const [isLong, setLong] = useState(false);
  useLayoutEffect(() => {
    if (isExpanded) return;
    const element = paragraph.current!;
    const measure = () => setLong(element.scrollHeight > element.clientHeight + rounding);
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    // A browser's translation may be longer than the text that it replaces.
    const translation = new MutationObserver(measure);
    translation.observe(element, { childList: true });
    // A font for another script loads after the text is shown, and changes its line breaks.
    document.fonts.addEventListener('loadingdone', measure);
    measure();
    return () => {
      observer.disconnect();
      translation.disconnect();
      document.fonts.removeEventListener('loadingdone', measure);
    };
  }, [text, isExpanded]);
  return { paragraph, isLong, isExpanded, toggle: () => setExpanded(!isExpanded) };
}
