import { useLayoutEffect, useRef, useState } from 'react';

/** Line heights are fractions, which an element's two heights round differently. */
const rounding = 2;

/** For a paragraph whose style cuts it after some lines until it is expanded. */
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
    // The typeface of another script arrives after its text, and breaks the lines elsewhere.
    document.fonts.addEventListener('loadingdone', measure);
    measure();
    return () => {
      observer.disconnect();
      document.fonts.removeEventListener('loadingdone', measure);
    };
  }, [text, isExpanded]);
  return { paragraph, isLong, isExpanded, toggle: () => setExpanded(!isExpanded) };
}
