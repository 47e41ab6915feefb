/*
 * Checks where `Masonry` puts the tiles of a feed with two columns, without a DOM or a network.
 * `open` starts one with a view 600 high and keeps its latest drawing, which `tiles`, `shown` and
 * `height` read when called. Pictures stay pending until `arrive` settles them with a ratio, or
 * with undefined for a failure, and fake timers decide when the waiting is over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Drawing, gap, Masonry } from './masonry';
import { ratioBeforePicture } from './tile_places';

/**
 * Vitest moves `vi.mock` above the imports, so the map its factory uses must be hoisted too.
 */
const pictures = vi.hoisted(() => new Map<string, (ratio: number | undefined) => void>());
vi.mock('@/shared/services/global_cache_manager', () => ({
  preloadPicture: (url: string) => new Promise((arrive) => pictures.set(url, arrive)),
}));

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  pictures.clear();
});

const width = 150;
const words = 40;
const keptHeight = width / ratioBeforePicture + words;
const itemsOf = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ contentId: String(index) }));

function open(count: number) {
  const items = itemsOf(count);
  let drawing: Drawing<(typeof items)[number]>;
  const masonry = new Masonry<(typeof items)[number]>(
    { picturesOf: ({ contentId }) => [contentId], heightBesidePicture: () => words },
    (next) => {
      drawing = next;
    },
  );
  masonry.setItems(items);
  masonry.setView({ top: 0, height: 600, isScrolling: false }, { width, scale: 1 });
  return {
    masonry,
    items,
    tiles: () => drawing.tiles,
    height: () => drawing.height,
    shown: () =>
      drawing.tiles
        .filter(({ waits }) => !waits)
        .map(({ item, column, top, height }) => [item.contentId, column, top, height]),
    scrollTo: (top: number, isScrolling = true) =>
      masonry.setView({ top, height: 600, isScrolling }),
  };
}

async function arrive(index: number | string, ratio: number | undefined): Promise<void> {
  pictures.get(String(index))!(ratio);
  // Advancing by 0 lets the promise callbacks run without letting any waiting time pass.
  await vi.advanceTimersByTimeAsync(0);
}

test('tiles go under the shorter column in their order, whatever order their pictures come in', async () => {
  const { shown, height } = open(3);
  await arrive(2, 1);
  await arrive(1, 1.5);
  // Tile 0 holds back the two after it, although their pictures are there.
  expect(shown()).toEqual([]);
  await arrive(0, 0.5);
  // A height is 150 / ratio + 40, so the tiles are 340, 140 and 190 high. After the first two,
  // column 1 is the shorter one and gets tile 2.
  expect(shown()).toEqual([
    ['0', 0, 0, 300 + words],
    ['1', 1, 0, 100 + words],
    ['2', 1, 100 + words + gap, 150 + words],
  ]);
  expect(height()).toBe(300 + words);
});

test('a picture that fails or is too late fills the place that was kept for it', async () => {
  const { shown } = open(3);
  await arrive(0, undefined);
  await arrive(2, 1);
  await vi.runAllTimersAsync();
  // Ratio 0.5 would make the tile 340 high, but its place became final when the timers ran out.
  await arrive(1, 0.5);
  expect(shown().map((tile) => tile.at(-1))).toEqual([keptHeight, keptHeight, 150 + words]);
});

test('a slow network alone cuts no picture, nor does one that has come for further down', async () => {
  const { shown } = open(30);
  await arrive(15, 1);
  await vi.runAllTimersAsync();
  await arrive(0, 0.5);
  // Tile 0 gets its full 340 after all timers have run, so its place was still open.
  expect(shown()).toEqual([['0', 0, 0, 300 + words]]);
});

test('tiles keep their places when a page is added, and close up after one that goes', async () => {
  const { masonry, items, shown, scrollTo } = open(3);
  scrollTo(10);
  for (const index of [0, 1, 2]) await arrive(index, 1);
  const before = shown();
  masonry.setItems([...items, { contentId: 'next' }]);
  expect(shown()).toEqual(before);
  masonry.setItems([items[0]!, items[2]!]);
  // Tile 2 takes over the column, top and height of the removed tile 1; `slice(1)` leaves out only
  // the id.
  expect(shown()).toEqual([before[0], ['2', ...before[1]!.slice(1)]]);
});

test('flings and leaps through a long feed fill the view from a few slots, and move nothing', async () => {
  const { tiles, scrollTo } = open(5000);
  const seen = new Map<number, string>();
  const slots = new Set<number>();
  const steps = (from: number, step: number) => itemsOf(60).map((_, count) => from + count * step);
  // Scrolls from 0 to 5,310, leaps to 300,000 and on to 314,750, then leaps back and goes up to
  // 285,250.
  for (const top of [...steps(0, 90), ...steps(300_000, 250), ...steps(300_000, -250)]) {
    scrollTo(top);
    // Ratios from 0.5 to 1.7 that depend only on the id, so the heights vary but repeat in each
    // run.
    for (const [id, settle] of pictures) settle(0.5 + (Number(id) % 7) / 5);
    pictures.clear();
    await vi.advanceTimersByTimeAsync(0);
    for (const { index, column, top: from, height, slot, waits } of tiles()) {
      if (waits) continue;
      const place = `${column} ${from} ${height}`;
      // The first sighting of a tile is compared with itself, each later one with the place
      // remembered.
      expect(seen.get(index) ?? place).toBe(place);
      seen.set(index, place);
      slots.add(slot);
    }
    for (const line of [top, top + 300, top + 600]) {
      const across = tiles().filter(
        (tile) => tile.top <= line && line < tile.top + tile.height + gap,
      );
      // Exactly one tile of each column crosses the line, which rules out both holes and overlaps.
      expect(across.map(({ column }) => column).sort()).toEqual([0, 1]);
    }
  }
  expect(slots.size).toBeLessThan(25);

  scrollTo(290_000);
  scrollTo(290_500);
  const order = () => tiles().map(({ index }) => index);
  const inOrder = () => order().sort((a, b) => a - b);
  // During a scroll the tiles may be listed out of order; the call that reports its end must sort
  // them by index.
  expect(order()).not.toEqual(inOrder());
  scrollTo(290_500, false);
  expect(order()).toEqual(inOrder());
});
