/*
 * Runs a loop in the page that, frame by frame, compares the visible tiles with their places in
 * the frame before and counts jumps, blank tiles and elements, then condenses the counts into one
 * figure.
 */
import type { Page } from 'playwright-core';
import { watchDuring } from './frames';
import type { Figure } from './phone';

/**
 * Checks the page's tiles in every frame during `use`. That takes a large part of a frame, so frame
 * times are measured in separate flings.
 */
export async function watchTiles(
  name: string,
  page: Page,
  use: () => Promise<void>,
): Promise<Figure> {
  const { elements, jumps, seen, blank } = await watchDuring(page, use, async (usage) => {
    const record = { elements: [] as number[], jumps: 0, seen: 0, blank: 0 };
    let places = new Map<string | undefined, string>();
    while (!usage.isOver) {
      await new Promise(requestAnimationFrame);
      record.elements.push(document.getElementsByTagName('*').length);
      const before = places;
      places = new Map();
      for (const tile of document.querySelectorAll<HTMLElement>('li[data-index]:not([inert] *)')) {
        const { top, bottom, left, height } = tile.getBoundingClientRect();
        if (bottom < 0 || top > innerHeight) continue;
        record.seen += 1;
        const isBlank = tile.hasAttribute('data-waits') || !tile.querySelector('img')?.complete;
        if (isBlank) record.blank += 1;
        // A waiting tile counts as blank, but its place isn't kept, so its first place with
        // content is no jump.
        if (tile.hasAttribute('data-waits')) continue;
        const listTop = tile.parentElement!.getBoundingClientRect().top;
        // Measured from the list's top, so scrolling alone changes nothing. A tile that goes from
        // `8,1200,300` to `8,1240,300` has jumped; one without a place from the last frame is
        // compared with itself and hasn't.
        const place = [left, top - listTop, height].map(Math.round).join();
        if ((before.get(tile.dataset.index) ?? place) !== place) record.jumps += 1;
        places.set(tile.dataset.index, place);
      }
    }
    return record;
  });
  const blankShare = ((100 * blank) / Math.max(1, seen)).toFixed();
  return {
    name: `${name}: tiles that jumped, that were blank; fewest and most elements`,
    value: `${jumps}, ${blankShare} %; ${Math.min(...elements)}, ${Math.max(...elements)}`,
  };
}
