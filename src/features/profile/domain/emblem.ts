import type { L10n } from '@/gen_l10n/l10n';

/** An award from a contest, shown on a post or a profile. */
export interface Emblem {
  readonly emblemId: number;
  /** The address of its icon. */
  readonly s3: string;
}

/** Whether it was won by a person or by a single picture. */
export type EmblemType = 'user' | 'picture';

/** Who has won it. */
export type EmblemHolder =
  | { readonly type: 'user'; readonly username: string }
  | { readonly type: 'picture'; readonly pictureId: string };

export interface EmblemDetail {
  readonly s3: string;
  readonly startDate: Date;
  readonly endDate: Date;
  readonly username: string;
  readonly point: number;
  readonly rank: number;
}

/** The days of the contest, "2024/10/1~2024/10/31", in the service's time zone. */
export function emblemTerm({ startDate, endDate }: EmblemDetail): string {
  return [startDate, endDate]
    .map((date) => `${date.getUTCFullYear()}/${date.getUTCMonth() + 1}/${date.getUTCDate()}`)
    .join('~');
}

export function emblemTitle({ rank }: EmblemDetail, type: EmblemType, l10n: L10n): string {
  const label = rankLabel(rank, l10n);
  return type === 'picture'
    ? l10n.halloweenIllustrationEmblemTitle(label)
    : l10n.halloweenUserEmblemTitle(label);
}

const englishEndings: Readonly<Record<number, string>> = { 1: 'st', 2: 'nd', 3: 'rd' };

function rankLabel(rank: number, l10n: L10n): string {
  if (rank > 500) return l10n.participationAward;
  if (rank > 200) return l10n.rankTextWithin(500);
  const isTeen = Math.floor(rank / 10) % 10 === 1;
  const ending = isTeen ? undefined : englishEndings[rank % 10];
  return l10n.localeName === 'en' && ending ? `${rank}${ending}` : l10n.rankText(rank);
}
