/*
 * Fits a line into the width of its place with a CSS transform, without rendering again. On mount,
 * `keepFitting` registers one shrink function for both spans and observes them, so a change in
 * either size recomputes the scale until the unmount.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import styles from './scale_down.module.css';

/** Shrinks a line of content that is too wide. Never enlarges it. */
export function ScaleDown({ children }: { readonly children: ReactNode }) {
  const place = useRef<HTMLSpanElement>(null);
  const content = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    if (place.current === null || content.current === null) return;
    return keepFitting(place.current, content.current);
  }, []);
  return (
    <span ref={place} className={styles.place}>
      <span ref={content} className={styles.content}>
        {children}
      </span>
    </span>
  );
}

const shrinks = new WeakMap<Element, () => void>();

/** One observer for all instances. It runs after the layout and before the paint. */
let observer: ResizeObserver | undefined;

function keepFitting(place: HTMLElement, content: HTMLElement): () => void {
  observer ??= new ResizeObserver((entries) => {
    // Place and content share a function, so the set runs it once when both have changed.
    for (const shrink of new Set(entries.map((entry) => shrinks.get(entry.target)))) shrink?.();
  });
  const shrink = () => {
    // 150 px for content of 200 px give 0.75. `offsetWidth` ignores transforms, so the scale
    // doesn't affect the next measurement. The inner 1 prevents a division by zero.
    const scale = Math.min(1, place.clientWidth / Math.max(1, content.offsetWidth));
    content.style.transform = scale < 1 ? `scale(${scale})` : '';
  };
  const both = [place, content];
  for (const element of both) {
    shrinks.set(element, shrink);
    observer.observe(element);
  }
  return () => {
    for (const element of both) observer?.unobserve(element);
  };
}
