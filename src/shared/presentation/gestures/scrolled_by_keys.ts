import { wantsLessMotion } from '@/platform/motion';
import { scrollerAt, scrolls } from './scrolls';

/** In heights of the scrolling area. */
const distances: Partial<Record<string, number>> = {
  ArrowUp: -0.06,
  ArrowDown: 0.06,
  PageUp: -0.9,
  PageDown: 0.9,
  ' ': 0.9,
  Home: -1e6,
  End: 1e6,
};

/** In milliseconds: the length of the browser's animation. */
const animationTime = 500;

/**
 * The browser scrolls by key only around the focus. A page or dialog that has just opened has it
 * outside of its scrolling area: then this scrolls whichever area is on top.
 */
export function scrolledByKeys(): () => void {
  let pressedAt = Number.NEGATIVE_INFINITY;
  let arrive = () => {};

  const press = (event: KeyboardEvent) => {
    const { key, shiftKey, ctrlKey, altKey, metaKey, timeStamp } = event;
    const distance = distances[key];
    if (distance === undefined || ctrlKey || altKey || metaKey || event.defaultPrevented) return;
    const target = event.target as Element;
    const users = `input, textarea, select${key === ' ' ? ', button, summary' : ''}`;
    if (target.closest(users) !== null || scrollerAt(target) !== undefined) return;
    const area = [...document.querySelectorAll(':not(textarea)')].find(
      (element) => scrolls(element, 'Y') && element.closest('[inert]') === null,
    );
    if (area === undefined) return;
    // The next distance counts from where the last key leads.
    if (timeStamp - pressedAt < animationTime) arrive();
    const way = area.clientHeight * (key === ' ' && shiftKey ? -distance : distance);
    const top = area.scrollTop + way;
    // The next key would end a long animation halfway.
    const isJump = key === 'Home' || key === 'End' || wantsLessMotion();
    area.scrollTo({ top, behavior: isJump ? 'instant' : 'smooth' });
    arrive = () => area.scrollTo({ top, behavior: 'instant' });
    // Chromium still adds a frame of an animation that the jump has ended.
    if (isJump) requestAnimationFrame(() => arrive());
    pressedAt = timeStamp;
  };
  window.addEventListener('keydown', press);
  return () => window.removeEventListener('keydown', press);
}
