/*
 * Checks when the tiles of a two-column masonry are told to show their pictures, and with which
 * ratio. Each test fills a new `TilePlaces`, reports pictures in a chosen order and reads the
 * recorded `show` calls. Timers are faked, so waiting runs out only where a test runs them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ratioBeforePicture, TilePlaces } from './tile_places';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/** Tiles 0, 2, 4 … stand in the left column, the others in the right one. */
function fill(places: TilePlaces, count: number) {
  const shown = new Map<number, number>();
  const tiles = Array.from({ length: count }, (_, index) => ({
    key: `tile ${index}`,
    index,
    lane: () => index % 2,
    keptRatio: ratioBeforePicture,
    show: (ratio: number) => shown.set(index, ratio),
  }));
  const removes = tiles.map((tile) => places.add(tile));
  return { tiles, removes, shown };
}

test('a column is shown from its top, whatever order its pictures come in', () => {
  const places = new TilePlaces();
  const { tiles, shown } = fill(places, 4);
  places.pictureIsThere(tiles[2]!, 2);
  expect([...shown]).toEqual([]);
  places.pictureIsThere(tiles[1]!, 1);
  places.pictureIsThere(tiles[0]!, 0.5);
  // A `Map` keeps insertion order, so this checks the order of the calls too: tile 0 comes after
  // tile 1, and brings tile 2 below it along.
  expect([...shown]).toEqual([
    [1, 1],
    [0, 0.5],
    [2, 2],
  ]);
});

test('a picture that is too late fills the place that was kept for it', () => {
  const places = new TilePlaces();
  const { tiles, shown } = fill(places, 4);
  places.pictureIsThere(tiles[2]!, 2);
  vi.runAllTimers();
  expect(shown.get(2)).toBe(2);
  places.pictureIsThere(tiles[0]!, 0.5);
  // The reported 0.5 is dropped for the kept 0.75, also in what is remembered for the key.
  expect(shown.get(0)).toBe(ratioBeforePicture);
  expect(places.ratioOf('tile 0')).toBe(ratioBeforePicture);
});

test('a tile that leaves the page holds up none below it', () => {
  const places = new TilePlaces();
  const { tiles, removes, shown } = fill(places, 4);
  places.pictureIsThere(tiles[3]!, 2);
  removes[1]!();
  expect(shown.get(3)).toBe(2);
});

test('a tile whose picture was there before needs no second telling', () => {
  const places = new TilePlaces();
  const { tiles, removes, shown } = fill(places, 4);
  places.pictureIsThere(tiles[2]!, 2);
  removes[2]!();
  places.pictureIsThere(tiles[0]!, 1);
  // The ratio is found by key, though the index is now 4. The copied `show` still records under 2.
  places.add({ ...tiles[2]!, index: 4 });
  expect(shown.get(2)).toBe(2);
});
