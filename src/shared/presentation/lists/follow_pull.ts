import { watchDragDown } from '../gestures/watch_drag_down';

/** In pixels: the indicator's position during a refresh, and its hidden one. */
const restingAt = 40;
const hiddenAt = -48;
const armedAfter = 100;
/**
 * In multiples of the distance that refreshes. From here on, the icon doesn't move or turn any
 * further.
 */
const longestPull = 1.5;
const settlingTime = 150;

/**
 * Moves the refresh indicator with a pull from the top of the scrolling content in `place`. A pull
 * that is long enough calls `refresh`, and the indicator stays until that has finished.
 */
export function followPull(
  place: HTMLElement,
  indicator: HTMLElement,
  refresh: () => Promise<void>,
): () => void {
  const picture = indicator.firstElementChild as HTMLElement;
  let isRefreshing = false;

  const glide = (transform: string, opacity: number, duration: number) => {
    const from = { transform: indicator.style.transform, opacity: indicator.style.opacity };
    const to = { transform, opacity: String(opacity) };
    Object.assign(indicator.style, to);
    return indicator.animate([from, to], { duration, easing: 'ease-out' }).finished;
  };
  const load = async () => {
    isRefreshing = true;
    const from = picture.style.rotate;
    picture.style.rotate = `${1 / longestPull}turn`;
    picture.animate({ rotate: [from, picture.style.rotate] }, settlingTime);
    try {
      await glide(`translateY(${restingAt}px)`, 1, settlingTime);
      await refresh();
    } finally {
      await glide(`translateY(${restingAt}px) scale(0)`, 0, 100);
      isRefreshing = false;
    }
  };
  return watchDragDown(place, {
    begins: () => !isRefreshing,
    move(distance) {
      const pulled = Math.min(distance / armedAfter, longestPull);
      // Beyond the distance that refreshes, the pull meets resistance.
      const share = Math.min(pulled, 1) + Math.max(pulled - 1, 0) / 2;
      indicator.style.opacity = String(Math.min(1, pulled * 2));
      indicator.style.transform = `translateY(${hiddenAt + share * (restingAt - hiddenAt)}px)`;
      picture.style.rotate = `${pulled / longestPull}turn`;
    },
    end(distance) {
      if (distance >= armedAfter) void load();
      else void glide(`translateY(${hiddenAt}px)`, 0, 300);
    },
  });
}
