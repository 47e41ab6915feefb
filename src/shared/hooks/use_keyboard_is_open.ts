import { useSyncExternalStore } from 'react';

/** In pixels. Every on-screen keyboard is higher than this, and every browser bar is lower. */
const smallestKeyboard = 120;

let width = 0;
let fullHeight = 0;

/**
 * Whether the on-screen keyboard is open. On some phones it covers the page, on others it shrinks
 * the window.
 */
export function useKeyboardIsOpen(): boolean {
  return useSyncExternalStore(subscribe, keyboardIsOpen);
}

function subscribe(onChange: () => void): () => void {
  window.addEventListener('resize', onChange);
  window.visualViewport?.addEventListener('resize', onChange);
  return () => {
    window.removeEventListener('resize', onChange);
    window.visualViewport?.removeEventListener('resize', onChange);
  };
}

export function keyboardIsOpen(): boolean {
  const { innerWidth, innerHeight, visualViewport } = window;
  const isTyping = document.activeElement?.matches('input, textarea') ?? false;
  // A phone that is turned sideways with its keyboard is about as high as it was wide.
  if (innerWidth !== width)
    fullHeight = isTyping && innerWidth > width ? Math.min(width, fullHeight) : 0;
  width = innerWidth;
  fullHeight = Math.max(fullHeight, innerHeight);
  const visible = visualViewport?.scale === 1 ? visualViewport.height : innerHeight;
  return isTyping && fullHeight - visible > smallestKeyboard;
}
