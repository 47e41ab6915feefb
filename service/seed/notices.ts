const DAY = 24;

/** Blue diamonds, orange ones of both stores, and free tickets. */
const refund = (blue: number, orange: number, googleOrange: number, tickets: number) =>
  ({ kind: 'refund', blue, orange, googleOrange, tickets }) as const;

export const NOTICED_MEMBER = 'hana_draws';

/**
 * The member's notifications, except those about comments and mentions, which are created from the
 * seeded comments. Those from the service itself have no `by`.
 */
export const seededNotices = [
  { hoursAgo: 0.003, by: 'mika.moon', kind: 'like', pictureId: 'hana-morning' },
  { hoursAgo: 0.1, by: 'yume_aoi', kind: 'follow' },
  { hoursAgo: 0.5, kind: 'rankIn', pictureId: 'hana-guitar' },
  { hoursAgo: 2, by: 'neon.alley', kind: 'collection', collectionId: 'night-city' },
  { hoursAgo: 2.5, ...refund(5, 0, 3, 0) },
  { hoursAgo: 4, by: 'budi.senja', kind: 'inviteePosted' },
  { hoursAgo: 6, kind: 'characterFromPicture' },
  { hoursAgo: 7, kind: 'characterFailed' },
  { hoursAgo: 9, by: 'newcomer', kind: 'inviteeJoined' },
  { hoursAgo: 12, by: 'sora_no_iro', kind: 'like', pictureId: 'hana-deleted' },
  { hoursAgo: 14, by: 'yume_kumo', kind: 'follow' },
  { hoursAgo: 18, by: 'minji_art', kind: 'follow' },
  { hoursAgo: 2 * DAY, by: 'katya_snow', kind: 'collection', collectionId: 'first-snow' },
  { hoursAgo: 4 * DAY, ...refund(10, 0, 0, 0) },
  { hoursAgo: 6 * DAY, ...refund(0, 12, 8, 0) },
  { hoursAgo: 9 * DAY, ...refund(0, 0, 0, 2) },
  { hoursAgo: 10 * DAY, ...refund(0, 0, 0, 0) },
  { hoursAgo: 40 * DAY, kind: 'warning', cause: 2 },
  { hoursAgo: 366 * DAY, kind: 'characterDesigned' },
] as const;

/** The picture of a seeded post that has been deleted since. */
export const DELETED_PICTURE = `/drawn/832x1216/${encodeURIComponent('girl, field, sunset')}.webp`;
