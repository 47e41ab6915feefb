import { wantsLessMotion } from '@/platform/motion';
import { flyHero } from './hero_flight';
import type { Transition } from './route';
import type { Phase } from './stack_entry';

export type LayerTransition = Transition | 'tab' | 'dialog' | 'sheet';

interface Movement {
  /** The keyframe outside the screen: a layer enters from it and leaves to it. */
  readonly away: Keyframe;
  readonly easing: string;
}

/** In milliseconds. A double tap fits into it, so its second tap can't hit the new layer. */
const duration = 300;

const swift = 'cubic-bezier(0.2, 0.8, 0.2, 1)';
const hidden = { opacity: 0 };
const below = { transform: 'translateY(100%)' };
const movements: Readonly<Record<Exclude<LayerTransition, 'none'>, Movement>> = {
  page: { away: { transform: 'translateX(24%)', opacity: 0 }, easing: swift },
  fade: { away: hidden, easing: 'linear' },
  flight: { away: hidden, easing: 'linear' },
  tab: { away: hidden, easing: 'ease' },
  slideUp: { away: below, easing: 'linear' },
  dialog: { away: hidden, easing: swift },
  sheet: { away: hidden, easing: swift },
};

/** Animates a layer in or out, and resolves when it has arrived. */
export async function moveLayer(
  layer: HTMLElement | null,
  transition: LayerTransition,
  phase: Exclude<Phase, 'shown'>,
): Promise<void> {
  if (layer === null || transition === 'none' || layer.animate === undefined) return;
  const { away, easing } = movements[transition];
  const isCalm = wantsLessMotion();
  const moving = [move(layer, isCalm ? hidden : away, easing, phase)];
  const sheet = transition === 'sheet' && layer.querySelector<HTMLElement>('[data-sheet]');
  if (sheet && !isCalm) moving.push(move(sheet, below, easing, phase));
  if (transition === 'flight' && !isCalm) void flyHero(layer, phase, { duration, easing: swift });
  await Promise.allSettled(moving.map((animation) => animation.finished));
}

function move(
  element: HTMLElement,
  away: Keyframe,
  easing: string,
  phase: Exclude<Phase, 'shown'>,
): Animation {
  if (phase === 'entering') return element.animate([away, {}], { duration, easing });
  // It may still be moving in, or be where a finger has released it.
  const { opacity, transform } = getComputedStyle(element);
  return element.animate([{ opacity, transform }, away], { duration, easing, fill: 'forwards' });
}
