import { wantsLessMotion } from '@/platform/motion';

/** Glides only the last stretch: on a longer way a list would render and load all that lies between. */
export function scrollToTop(area: HTMLElement | null | undefined): void {
  if (!area) return;
  area.scrollTop = Math.min(area.scrollTop, 2 * area.clientHeight);
  area.scrollTo({ top: 0, behavior: wantsLessMotion() ? 'instant' : 'smooth' });
}
