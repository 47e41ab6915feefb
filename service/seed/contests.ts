import { halloweenPosts } from './contest_posts';

/** A contest. Its days are relative to the start of the world, negative ones are in the past. */
export interface SeededContest {
  readonly id: string;
  readonly name: string;
  readonly days: readonly [start: number, end: number];
  readonly entryDays: readonly [start: number, end: number];
  readonly displayDays: readonly [start: number, end: number];
  readonly outsiders: number;
  readonly entries: readonly SeededEntry[];
}

interface SeededEntry {
  readonly pictureId: string;
  /** Points from people without an account here: until six hours ago, and since then. */
  readonly points: readonly [earlier: number, recent: number];
  /** The person who has voted for it today. */
  readonly voter?: string;
}

export const contests: readonly SeededContest[] = [
  {
    id: '01HG7QJXN5BNVZ6XKPQ3YFGJ8T',
    name: 'Happy Halloween',
    days: [-5, 25],
    entryDays: [-5, 20],
    displayDays: [-7, 30],
    outsiders: 0,
    entries: [
      ...halloweenPosts.map(
        ({ id }, index): SeededEntry => ({
          pictureId: id,
          points: [((index + 4) * 94) % 262, index % 3 === 2 ? 0 : (index * 11) % 37],
          voter: id === 'halloween-2' ? 'hana_draws' : undefined,
        }),
      ),
      { pictureId: 'hana-harbour', points: [118, 9] },
    ],
  },
  {
    id: '01HD3V8E0Q7M5S2T9K4W6XBZRN',
    name: 'Summer Sky',
    days: [-90, -60],
    entryDays: [-90, -65],
    displayDays: [-92, -50],
    outsiders: 700,
    // Among the other participants, these are 1st, 2nd, 112th, 300th and 600th.
    entries: [
      { pictureId: 'hana-first', points: [964, 0] },
      { pictureId: 'summer-sky-1', points: [820, 0] },
      { pictureId: 'summer-sky-2', points: [591, 0] },
      { pictureId: 'summer-sky-3', points: [404, 0] },
      { pictureId: 'summer-sky-4', points: [105, 0] },
    ],
  },
];

/** An item to vote with. */
export interface VoteItem {
  readonly id: string;
  /** The same in every language: clients append their own word for candy. */
  readonly name: string;
  readonly color: string;
  readonly point: number;
  /** The number that a person gets at the day's first start during a contest. */
  readonly daily: number;
  /** Only given out during this many last days of a contest. */
  readonly lastDays?: number;
}

export const voteItems: readonly VoteItem[] = [
  { id: '01HG7QK2M3VOTE1PT000000001', name: '🍓', color: 'e8476a', point: 1, daily: 3 },
  { id: '01HG7QK2M3VOTE3PT000000003', name: '🍈', color: '5cb85c', point: 3, daily: 1 },
  {
    id: '01HG7QK2M3VOTE5PT000000005',
    name: '🎃',
    color: 'f08a1c',
    point: 5,
    daily: 1,
    lastDays: 10,
  },
  {
    id: '01HG7QK2M3VOTE9PT000000009',
    name: '🌈',
    color: '8109b7',
    point: 10,
    daily: 1,
    lastDays: 3,
  },
];

/** The number of each item that people have, in the order of `voteItems`. */
export const heldItems: Readonly<Record<string, readonly number[]>> = {
  hana_draws: [4, 2, 1, 0],
};
