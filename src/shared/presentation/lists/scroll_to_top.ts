import { wantsLessMotion } from '@/platform/motion';

/**
 * Animates only the last stretch: further away, a list would render and load everything in between.
 */
export function scrollToTop(area: HTMLElement | null | undefined): void {
  if (!area) return;
  const stretch = 2 * area.clientHeight;
  // In a reversed area `scrollTop` is negative, and 0 is the bottom.
  area.scrollTop = Math.max(-stretch, Math.min(area.scrollTop, stretch));
  // If a covered page is uncovered while it moves, the browser may end where it began.
  const isCovered = getComputedStyle(area).visibility === 'hidden';
  area.scrollTo({ top: 0, behavior: isCovered || wantsLessMotion() ? 'instant' : 'smooth' });
}
