/** Where the indicator rests while the list is loaded anew, and how far the finger goes to get it there. */
const restingAt = 40;
const hiddenAt = -48;
const armedAfter = 100;
const slop = 8;

interface Point {
  readonly x: number;
  readonly y: number;
}

/**
 * Follows a finger, or a mouse, that pulls `place` down from the top of what scrolls in it. A pull
 * that is long enough runs `refresh`; the indicator stays until it is done.
 */
export function watchPull(
  place: HTMLElement,
  indicator: HTMLElement,
  refresh: () => Promise<void>,
): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  let start: Point | undefined;
  let isPulling = false;
  let isRefreshing = false;
  /** 1 once letting go will refresh. */
  let pulled = 0;

  const draw = () => {
    // The further it is pulled, the heavier it gets.
    const share = Math.min(pulled, 1) + Math.max(0, Math.min(pulled - 1, 1)) * 0.25;
    indicator.style.opacity = String(Math.min(1, pulled * 2));
    indicator.style.transform = `translateY(${hiddenAt + share * (restingAt - hiddenAt)}px)`;
    indicator.firstElementChild!.setAttribute('style', `rotate: ${pulled / 1.5}turn`);
  };
  const glide = (to: Keyframe, duration: number) => {
    const from = { transform: indicator.style.transform, opacity: indicator.style.opacity };
    Object.assign(indicator.style, to);
    return indicator.animate([from, to], { duration, easing: 'ease-out' }).finished;
  };

  const begin = (target: EventTarget | null, point: Point) => {
    start = isRefreshing || isScrolledDown(target) ? undefined : point;
    isPulling = false;
  };
  /** Gives whether the movement is a pull. */
  const move = ({ x, y }: Point): boolean => {
    if (start === undefined) return false;
    const down = y - start.y;
    if (!isPulling) {
      const isUndecided = Math.abs(down) < slop && Math.abs(x - start.x) < slop;
      if (isUndecided) return down > 0 && down >= Math.abs(x - start.x);
      isPulling = down > Math.abs(x - start.x);
      if (!isPulling) start = undefined;
    }
    if (isPulling) {
      pulled = Math.max(0, (down - slop) / armedAfter);
      draw();
    }
    return isPulling;
  };
  const end = async (isCancelled = false) => {
    const wasPulling = isPulling;
    start = undefined;
    isPulling = false;
    if (!wasPulling) return;
    if (pulled < 1 || isCancelled) {
      await glide({ transform: `translateY(${hiddenAt}px)`, opacity: 0 }, 300);
      return;
    }
    isRefreshing = true;
    const turning = indicator.firstElementChild!.animate([{}, { transform: 'rotate(1turn)' }], {
      duration: 1000,
      iterations: Number.POSITIVE_INFINITY,
    });
    try {
      await glide({ transform: `translateY(${restingAt}px)`, opacity: 1 }, 150);
      await refresh();
    } catch (error) {
      reportError(error);
    } finally {
      await glide({ transform: `translateY(${restingAt}px) scale(0)`, opacity: 0 }, 100);
      turning.cancel();
      isRefreshing = false;
    }
  };

  place.addEventListener(
    'touchstart',
    ({ target, touches }) => {
      if (touches.length === 1) begin(target, pointOf(touches[0]!));
      else void end(true);
    },
    { signal, passive: true },
  );
  place.addEventListener(
    'touchmove',
    (event) => {
      // Once the browser scrolls, it can't be stopped any more: then this is no pull.
      if (!event.cancelable) void end(true);
      else if (move(pointOf(event.touches[0]!))) event.preventDefault();
    },
    { signal, passive: false },
  );
  place.addEventListener('touchend', () => void end(), { signal });
  place.addEventListener('touchcancel', () => void end(true), { signal });

  place.addEventListener(
    'pointerdown',
    ({ pointerType, button, target, clientX, clientY }) => {
      if (pointerType !== 'mouse' || button !== 0) return;
      begin(target, { x: clientX, y: clientY });
      const dragging = new AbortController();
      const whileDragging = { signal: AbortSignal.any([signal, dragging.signal]) };
      window.addEventListener(
        'pointermove',
        (event) => {
          if (move({ x: event.clientX, y: event.clientY })) getSelection()?.removeAllRanges();
        },
        whileDragging,
      );
      window.addEventListener(
        'pointerup',
        () => {
          if (isPulling) ignoreNextClick();
          dragging.abort();
          void end();
        },
        whileDragging,
      );
    },
    { signal },
  );
  return () => listening.abort();
}

function pointOf({ clientX, clientY }: Touch): Point {
  return { x: clientX, y: clientY };
}

function isScrolledDown(target: EventTarget | null): boolean {
  for (let element = target as Element | null; element; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
}

/** The click that ends a drag is not meant for what lies under the pointer. */
function ignoreNextClick(): void {
  const ignore = (event: MouseEvent) => event.stopPropagation();
  window.addEventListener('click', ignore, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', ignore, { capture: true }));
}
