import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { ja } from '@/gen_l10n/ja';
import { readEmblemDetail } from '../data/emblem_response';
import { emblemTerm, emblemTitle } from './emblem';

const sent = {
  s3: '',
  start_date: '2024-10-01T00:00:00Z',
  end_date: '2024-10-31T23:59:59Z',
  username: 'hana',
  point: 12,
  rank: 1,
};
const detail = readEmblemDetail(sent);

afterEach(() => vi.unstubAllEnvs());

test.each(['Asia/Tokyo', 'America/New_York'])('the term has the days as sent, in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  const withoutZone = { ...sent, start_date: '2024-10-01T00:00:00', end_date: '2024-10-31T23:59' };
  for (const json of [sent, withoutZone]) {
    expect(emblemTerm(readEmblemDetail(json))).toBe('2024/10/1~2024/10/31');
  }
});

test('the rank of an emblem is written in the language of the user', () => {
  const label = (rank: number) =>
    emblemTitle({ ...detail, rank }, 'user', en)
      .split(' ')
      .at(-1);
  const ranks = [1, 2, 3, 4, 11, 12, 13, 21, 101, 111, 113, 200, 500];
  const labels = '1st 2nd 3rd 4th 11th 12th 13th 21st 101st 111th 113th 200th 500th';
  expect(ranks.map(label).join(' ')).toBe(labels);
  expect(emblemTitle({ ...detail, rank: 501 }, 'picture', en)).toContain(en.participationAward);
  expect(emblemTitle(detail, 'user', ja)).toContain(ja.rankText(1));
});
