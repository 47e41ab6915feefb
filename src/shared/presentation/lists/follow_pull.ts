import { watchDragDown } from '../gestures/watch_drag_down';

/** Where the indicator rests while the list is loaded anew, and where it waits out of sight. */
const restingAt = 40;
const hiddenAt = -48;
const armedAfter = 100;
/** After a pull this many times as long as is needed, the icon has turned once and goes no further. */
const longestPull = 1.5;
const settlingTime = 150;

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
      // Beyond the point where letting go refreshes, it gets heavier.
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
