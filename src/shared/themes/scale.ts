interface Size {
  readonly width: number;
  readonly height: number;
}

/** A length of a control: a number is in pixels, a string is any CSS length. */
export type Length = number | string;

/** A length that scales with the screen: `s(16)` is 16 pixels on the screen size of the design. */
export function s(length: number): string {
  return `calc(${length} * var(--s))`;
}

function isTablet({ width, height }: Size): boolean {
  return Math.min(width, height) > 600;
}

export function scaleFactor(size: Size): number {
  return isTablet(size) ? 1.3 : (0.97 * Math.min(size.width, size.height)) / 390;
}

/** Whether two fingers have enlarged the page. Browsers may report its usual scale inexactly. */
export function isEnlarged(): boolean {
  return (window.visualViewport?.scale ?? 1) > 1.001;
}

/**
 * Updates `--s` with the size of the screen, and `--keyboard` with the height that the on-screen
 * keyboard covers. If the window shrinks while somebody types, that is the keyboard, and the scale
 * stays.
 */
export function followScreen(): () => void {
  const root = document.documentElement;
  const { style } = root;
  const following = new AbortController();
  const { signal } = following;
  let size: Size = { width: 0, height: 0 };
  const measure = () => {
    const { innerWidth: width, innerHeight } = window;
    const isTyping = document.activeElement?.matches('input, textarea') && width >= size.width;
    // Also turned sideways, the window without its keyboard is as high as its shorter side was.
    const least = isTyping ? Math.min(size.width, size.height) : 0;
    size = { width, height: Math.max(innerHeight, least) };
    style.setProperty('--s', `${scaleFactor(size)}px`);
    style.setProperty('--window-height', `${size.height}px`);
    root.toggleAttribute('data-wide', width > size.height);
  };
  const measureKeyboard = () => {
    const view = window.visualViewport;
    if (view?.scale !== 1) return;
    const covered = Math.max(0, window.innerHeight - view.height - view.offsetTop);
    style.setProperty('--keyboard', `${covered}px`);
  };
  const markEnlarged = () => root.toggleAttribute('data-enlarged', isEnlarged());
  measure();
  markEnlarged();
  window.addEventListener('resize', measure, { signal });
  window.visualViewport?.addEventListener('resize', markEnlarged, { signal });
  // When the visible part of the page is panned up, the keyboard covers less of it.
  for (const change of ['resize', 'scroll']) {
    window.visualViewport?.addEventListener(change, measureKeyboard, { signal });
  }
  // iOS moves the whole page up to a field, and may leave it there when the keyboard has closed. Its
  // last `resize` may come before the height is final.
  afterTyping(() => {
    if (window.visualViewport?.scale !== 1) return;
    window.scrollTo(0, 0);
    measureKeyboard();
  }, signal);
  return () => following.abort();
}

/**
 * Calls `settle` once no field has the focus and no finger holds anything. Not at once: iOS blurs a
 * field before it sends the click that did so, which would miss its button if the page moved.
 */
function afterTyping(settle: () => void, signal: AbortSignal): void {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let isHeld = false;
  const end = () => {
    if (isHeld) return;
    waiting = undefined;
    if (!document.activeElement?.matches('input, textarea, select')) settle();
  };
  const wait = () => {
    clearTimeout(waiting);
    waiting = setTimeout(end, 400);
  };
  const touch = ({ touches }: TouchEvent) => {
    isHeld = touches.length > 0;
    if (waiting !== undefined) wait();
  };
  window.addEventListener('focusout', wait, { signal });
  // The keyboard also closes if its field is removed, which not every browser sends a blur for.
  window.visualViewport?.addEventListener('resize', wait, { signal });
  for (const change of ['touchstart', 'touchend', 'touchcancel'] as const) {
    window.addEventListener(change, touch, { signal, capture: true, passive: true });
  }
  signal.addEventListener('abort', () => clearTimeout(waiting));
}
