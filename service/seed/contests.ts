/** A contest by its days before (negative) and after the start of the world. */
export interface SeededContest {
  readonly id: string;
  readonly name: string;
  readonly days: readonly [start: number, end: number];
  readonly entryDays: readonly [start: number, end: number];
  readonly displayDays: readonly [start: number, end: number];
}

export const contests: readonly SeededContest[] = [
  {
    id: '01HG7QJXN5BNVZ6XKPQ3YFGJ8T',
    name: 'Happy Halloween',
    days: [-5, 25],
    entryDays: [-5, 20],
    displayDays: [-7, 30],
  },
  {
    id: '01HD3V8E0Q7M5S2T9K4W6XBZRN',
    name: 'Summer Sky',
    days: [-90, -60],
    entryDays: [-90, -65],
    displayDays: [-92, -50],
  },
];

/** What votes are cast with. `daily` of each come with the day's first start during a contest. */
export const voteItems = [
  { id: '01HG7QK2M3VOTE1PT000000001', name: 'Strawberry', color: 'e8476a', point: 1, daily: 3 },
  { id: '01HG7QK2M3VOTE3PT000000003', name: 'Melon', color: '5cb85c', point: 3, daily: 1 },
  { id: '01HG7QK2M3VOTE9PT000000009', name: 'Rainbow', color: '8109b7', point: 10, daily: 0 },
] as const;
