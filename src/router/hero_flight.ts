import type { Phase } from './stack_entry';

interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** A picture's place on a page: the element marked `data-hero`, and its visible part. */
interface Hero {
  readonly element: HTMLElement;
  readonly seen: Box;
}

/**
 * Animates a picture that a page shares with the one below, in a straight line between the two.
 * Both mark it with the same `data-hero`. There is no animation unless both places are visible.
 */
export async function flyHero(
  layer: HTMLElement,
  phase: Exclude<Phase, 'shown'>,
  timing: KeyframeEffectOptions,
): Promise<void> {
  // Scrolling content of a new page is rendered in a second pass, still before the first paint.
  await Promise.resolve();
  const stack = layer.parentElement;
  const [above] = heroesIn(layer, '[data-hero]');
  if (stack === null || above === undefined) return;
  const twin = `[data-hero="${CSS.escape(above.element.dataset.hero ?? '')}"]`;
  const below = heroesIn(stack, twin).findLast(({ element }) => !layer.contains(element));
  if (below === undefined) return;

  const ends = phase === 'entering' ? [below, above] : [above, below];
  const picture = ends
    .flatMap(({ element }) => [...element.querySelectorAll('img')])
    .find(({ naturalWidth }) => naturalWidth > 0);
  if (picture === undefined) return;

  const width = above.element.offsetWidth;
  const size = { width, height: (width * picture.naturalHeight) / picture.naturalWidth };
  const flyer = Object.assign(new Image(), { src: picture.currentSrc, alt: '', decoding: 'sync' });
  flyer.style.cssText = `position: absolute; top: 0; left: 0; width: ${size.width}px;
    height: ${size.height}px; max-width: none; transform-origin: 0 0; pointer-events: none`;
  const origin = stack.getBoundingClientRect();
  const frames = ends.map((hero) => frameOver(hero, size, origin));
  stack.append(flyer);
  for (const { element } of ends) element.animate({ opacity: [0, 0] }, timing);
  await Promise.allSettled([flyer.animate(frames, { ...timing, fill: 'forwards' }).finished]);
  flyer.remove();
}

function heroesIn(parent: HTMLElement, selector: string): readonly Hero[] {
  return [...parent.querySelectorAll<HTMLElement>(selector)]
    .filter((element) => element.checkVisibility?.() ?? true)
    .map((element) => ({ element, seen: seenPart(element) }))
    .filter(({ seen }) => seen.right - seen.left >= 1 && seen.bottom - seen.top >= 1);
}

/** The part that no ancestor clips, such as a list below its bar. */
function seenPart(element: HTMLElement): Box {
  const boxes = [element.getBoundingClientRect()];
  for (let outer = element.parentElement; outer; outer = outer.parentElement) {
    if (getComputedStyle(outer).overflow !== 'visible') boxes.push(outer.getBoundingClientRect());
  }
  return {
    left: Math.max(...boxes.map(({ left }) => left)),
    top: Math.max(...boxes.map(({ top }) => top)),
    right: Math.min(...boxes.map(({ right }) => right)),
    bottom: Math.min(...boxes.map(({ bottom }) => bottom)),
  };
}

/** Lays a picture of this size over the hero, cropped as it is there. */
function frameOver(
  { element, seen }: Hero,
  { width, height }: { readonly width: number; readonly height: number },
  origin: Box,
): Keyframe {
  const place = element.getBoundingClientRect();
  const scale = Math.max(place.width / width, place.height / height);
  const left = place.left + (place.width - width * scale) / 2;
  const top = place.top + (place.height - height * scale) / 2;
  const cuts = [
    seen.top - top,
    left + width * scale - seen.right,
    top + height * scale - seen.bottom,
    seen.left - left,
  ].map((cut) => `${cut / scale}px`);
  const radius = Number.parseFloat(getComputedStyle(element).borderTopLeftRadius) / scale;
  return {
    transform: `translate(${left - origin.left}px, ${top - origin.top}px) scale(${scale})`,
    clipPath: `inset(${cuts.join(' ')} round ${radius}px)`,
  };
}
