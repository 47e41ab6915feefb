import { expect, test } from 'vitest';
import { en } from '@/gen_l10n/en';
import { ja } from '@/gen_l10n/ja';
import { readEmblemDetail } from '../data/emblem_response';
import { emblemTerm, emblemTitle } from './emblem';

const detail = readEmblemDetail({
  s3: '',
  start_date: '2024-10-01T00:00:00Z',
  end_date: '2024-10-31T23:59:59Z',
  username: 'hana',
  point: 12,
  rank: 1,
});

test('an emblem tells its contest and its rank in the words of the language', () => {
  expect(emblemTerm(detail)).toBe('2024/10/1~2024/10/31');
  const label = (rank: number) =>
    emblemTitle({ ...detail, rank }, 'user', en)
      .split(' ')
      .at(-1);
  const ranks = [1, 2, 3, 4, 11, 12, 13, 21, 111, 200, 500];
  const labels = '1st 2nd 3rd 4th 11th 12th 13th 21st 111st 200th 500th';
  expect(ranks.map(label).join(' ')).toBe(labels);
  expect(emblemTitle({ ...detail, rank: 501 }, 'picture', en)).toContain(en.participationAward);
  expect(emblemTitle(detail, 'user', ja)).toContain(ja.rankText(1));
});
