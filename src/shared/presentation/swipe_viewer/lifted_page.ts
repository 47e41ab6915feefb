import { wantsLessMotion } from '@/platform/motion';
import { glide } from '../gestures/glide';

export interface PageParts {
  /** The page's own element. While it has `data-lifted`, the router shows the page below. */
  readonly page: HTMLElement;
  /** The dark layer behind the card. */
  readonly shade: HTMLElement;
  readonly card: HTMLElement;
}

const smallestScale = 0.7;
const lightestShade = 0.25;
const settling = { duration: 240, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' };

/** The page follows the finger as a card. It shrinks, and the shade behind it fades. */
export function liftPage({ page, shade, card }: PageParts, right: number, down: number): void {
  for (const animation of [...card.getAnimations(), ...shade.getAnimations()]) animation.cancel();
  const way = Math.min(1, right / page.clientWidth / 2 + down / page.clientHeight);
  page.toggleAttribute('data-lifted', true);
  card.style.transform = `translate(${right}px, ${down}px) scale(${1 - way * (1 - smallestScale)})`;
  shade.style.opacity = String(Math.max(lightestShade, 1 - 2 * way));
}

export async function putPageBack({ page, shade, card }: PageParts): Promise<void> {
  if (!wantsLessMotion()) shade.animate({ opacity: [shade.style.opacity || 1, 1] }, settling);
  shade.style.opacity = '';
  glide(card, '', settling);
  await Promise.allSettled(card.getAnimations().map(({ finished }) => finished));
  // A finger may have caught it during the animation.
  if (card.style.transform === '') page.removeAttribute('data-lifted');
}
