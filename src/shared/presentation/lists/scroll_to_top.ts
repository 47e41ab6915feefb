import { wantsLessMotion } from '@/platform/motion';

/** Glides only the last stretch: on a longer way a list would render and load all that lies between. */
export function scrollToTop(area: HTMLElement | null | undefined): void {
  if (!area) return;
  const stretch = 2 * area.clientHeight;
  // An area that begins at the bottom counts below zero, and goes back there.
  area.scrollTop = Math.max(-stretch, Math.min(area.scrollTop, stretch));
  area.scrollTo({ top: 0, behavior: wantsLessMotion() ? 'instant' : 'smooth' });
}
