import { wantsLessMotion } from '@/platform/motion';

/** Animates a released element from where the finger has left it to where it belongs. */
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
