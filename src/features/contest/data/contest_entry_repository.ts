import { readPost } from '@/features/post/data/post_response';
import type { Post } from '@/features/post/domain/post';
import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap, listAt } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { ContestRankingSortOrder } from '../domain/contest_ranking';
import { contestRankingSortOrders } from './contest_ranking_response';
import { decisionOn } from './decision';

const entryRefusals = [
  ['notOwn', 'You can only use your own picture.'],
  ['notPosted', 'The picture must be posted, not archived, and not deleted.'],
  ['alreadyEntered', 'entry with this picture already exists.'],
  ['periodEnded', 'The entry period has ended.'],
] as const;

const withdrawalRefusals = [['notOwn', 'You can only delete your own entry.']] as const;

class ContestEntryRepository {
  constructor(private readonly client: AppHttpClient) {}

  entryPictureContest(contestId: string, pictureId: string) {
    const requestBody = { contest: contestId, picture: pictureId };
    const request = resultOf(() => this.client.post('contest/entries/', { requestBody }));
    return decisionOn(request, entryRefusals);
  }

  /** Withdraws the entry. Neither the picture nor the contest is deleted. */
  deletePictureContest(pictureId: string) {
    const path = `contest/entries/${encodeURIComponent(pictureId)}/`;
    const request = resultOf(() => this.client.delete(path, { enableJsonEncode: false }));
    return decisionOn(request, withdrawalRefusals);
  }

  getRankedPictures(
    contestId: string,
    page: number,
    order: ContestRankingSortOrder,
  ): Promise<Result<readonly Post[]>> {
    const contest = encodeURIComponent(contestId);
    const query = `contest=${contest}&sort-order=${contestRankingSortOrders[order]}&page=${page}`;
    return resultOf(async () =>
      listAt(await this.client.get(`contest/entries/entry_point/?${query}`), 'results', readEntry),
    );
  }
}

export const contestEntryRepositoryProvider = provider(
  (ref) => new ContestEntryRepository(ref.watch(appHttpClientProvider)),
  { name: 'contestEntryRepositoryProvider' },
);

/** Rankings use another key for a post's points. */
function readEntry(entry: unknown): Post {
  const json = jsonMap(entry);
  return readPost({ ...json, contest_point: json.point });
}
