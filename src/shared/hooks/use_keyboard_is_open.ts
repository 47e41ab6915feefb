import { useSyncExternalStore } from 'react';

/** No keyboard is lower, and no browser's own bar is as high. */
const smallestKeyboard = 120;

let width = 0;
let fullHeight = 0;

/**
 * Whether the on-screen keyboard is open. On some phones it covers the page, on others it makes the
 * window lower.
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
  if (innerWidth !== width) fullHeight = 0;
  width = innerWidth;
  fullHeight = Math.max(fullHeight, innerHeight);
  const visible = visualViewport?.scale === 1 ? visualViewport.height : innerHeight;
  const isTyping = document.activeElement?.matches('input, textarea') ?? false;
  return isTyping && fullHeight - visible > smallestKeyboard;
}
