import { wantsLessMotion } from '@/platform/motion';

/** Lets go of what a finger has moved: from where it is now it glides to where it belongs. */
export function glide(
  element: HTMLElement,
  transform: string,
  timing: KeyframeEffectOptions = {},
): void {
  const from = element.style.transform || 'none';
  element.style.transform = transform;
  if (wantsLessMotion()) return;
  element.animate(
    { transform: [from, transform || 'none'] },
    { duration: 200, easing: 'ease-out', ...timing },
  );
}
