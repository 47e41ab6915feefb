import type { Transition } from './route';
import type { Phase } from './stack_entry';

type LayerTransition = Transition | 'dialog' | 'sheet';

interface Movement {
  readonly from: Keyframe;
  readonly duration: number;
  readonly easing: string;
}

const hidden = { opacity: 0 };
const movements: Readonly<Record<Exclude<LayerTransition, 'none'>, Movement>> = {
  page: {
    from: { transform: 'translateX(24%)', opacity: 0 },
    duration: 260,
    easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
  },
  fade: { from: hidden, duration: 300, easing: 'linear' },
  slideUp: { from: { transform: 'translateY(100%)' }, duration: 300, easing: 'linear' },
  dialog: { from: hidden, duration: 150, easing: 'ease-out' },
  sheet: { from: hidden, duration: 250, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' },
};

/** Moves a layer in or out and settles when it has arrived. */
export async function moveLayer(
  layer: HTMLElement | null,
  transition: LayerTransition,
  phase: Exclude<Phase, 'shown'>,
): Promise<void> {
  if (layer === null || transition === 'none' || layer.animate === undefined) return;
  const { from, duration, easing } = movements[transition];
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const options: KeyframeAnimationOptions = {
    duration,
    easing,
    direction: phase === 'leaving' ? 'reverse' : 'normal',
    fill: phase === 'leaving' ? 'forwards' : 'none',
  };
  const moving = [layer.animate([isCalm ? hidden : from, {}], options)];
  const sheet = transition === 'sheet' && layer.querySelector<HTMLElement>('[data-sheet]');
  if (sheet && !isCalm)
    moving.push(sheet.animate([{ transform: 'translateY(100%)' }, {}], options));
  await Promise.allSettled(moving.map((animation) => animation.finished));
}
