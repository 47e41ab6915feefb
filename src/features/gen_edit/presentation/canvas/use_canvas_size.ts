import { type RefObject, useLayoutEffect, useState } from 'react';
import { keyboardIsOpen } from '@/shared/hooks/use_keyboard_is_open';
import type { Size } from '../../domain/geometry';

/**
 * The size available to the canvas, once it is laid out. A keyboard doesn't reduce it: on some phones
 * it shrinks the page.
 */
export function useCanvasSize(place: RefObject<HTMLElement | null>): Size | undefined {
  const [size, setSize] = useState<Size>();
  useLayoutEffect(() => {
    const observer = new ResizeObserver(([entry]) => {
      const { width, height } = entry!.contentRect;
      // A covered page has no size.
      if (width === 0) return;
      setSize((last) => {
        const isLower = last?.width === width && height < last.height;
        const isSame = last?.width === width && height === last.height;
        return isSame || (isLower && keyboardIsOpen()) ? last : { width, height };
      });
    });
    observer.observe(place.current!);
    return () => observer.disconnect();
  }, [place]);
  return size;
}
