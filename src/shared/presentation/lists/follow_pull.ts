import { watchDragDown } from '../gestures/watch_drag_down';

/** Where the indicator rests while the list is loaded anew, and where it waits out of sight. */
const restingAt = 40;
const hiddenAt = -48;
const armedAfter = 100;

/**
 * Lets the indicator follow a pull from the top of what scrolls in `place`. A pull that is long
 * enough runs `refresh`; the indicator stays until that is done.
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
    const turning = picture.animate(
      { transform: ['none', 'rotate(1turn)'] },
      { duration: 1000, iterations: Number.POSITIVE_INFINITY },
    );
    try {
      await glide(`translateY(${restingAt}px)`, 1, 150);
      await refresh();
    } finally {
      await glide(`translateY(${restingAt}px) scale(0)`, 0, 100);
      turning.cancel();
      isRefreshing = false;
    }
  };
  return watchDragDown(place, {
    begins: () => !isRefreshing,
    move(distance) {
      const pulled = distance / armedAfter;
      // Beyond the point where letting go refreshes, it gets heavier.
      const share = Math.min(pulled, 1) + Math.min(Math.max(pulled - 1, 0), 1) / 4;
      indicator.style.opacity = String(Math.min(1, pulled * 2));
      indicator.style.transform = `translateY(${hiddenAt + share * (restingAt - hiddenAt)}px)`;
      picture.style.rotate = `${pulled / 1.5}turn`;
    },
    end(distance) {
      if (distance >= armedAfter) void load();
      else void glide(`translateY(${hiddenAt}px)`, 0, 300);
    },
  });
}
