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

/**
 * Updates `--s` with the size of the screen, and `--keyboard` with the height that the on-screen
 * keyboard covers. If the window shrinks while somebody types, that is the keyboard, and the scale
 * stays.
 */
export function followScreen(): () => void {
  const root = document.documentElement;
  const { style } = root;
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
  measure();
  window.addEventListener('resize', measure);
  // When the visible part of the page is panned up, the keyboard covers less of it.
  const changes = ['resize', 'scroll'];
  for (const change of changes) window.visualViewport?.addEventListener(change, measureKeyboard);
  return () => {
    window.removeEventListener('resize', measure);
    for (const change of changes) {
      window.visualViewport?.removeEventListener(change, measureKeyboard);
    }
  };
}
