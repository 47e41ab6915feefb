interface Size {
  readonly width: number;
  readonly height: number;
}

/** A length of a control: a number is in pixels, a text is any length of a style sheet. */
export type Length = number | string;

/** A length that grows with the screen: `s(16)` is 16 on the screen the client is drawn for. */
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
 * Keeps `--s` true to the screen and `--keyboard` to the height that the on-screen keyboard covers.
 * A window that gets lower while somebody types has made room for the keyboard, and keeps its scale.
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
  // Where the page's view is panned up, less of it lies under the keyboard.
  const changes = ['resize', 'scroll'];
  for (const change of changes) window.visualViewport?.addEventListener(change, measureKeyboard);
  return () => {
    window.removeEventListener('resize', measure);
    for (const change of changes) {
      window.visualViewport?.removeEventListener(change, measureKeyboard);
    }
  };
}
