import { type Result, resultOf } from '@/shared/domain/result';
import { jsonMap } from '@/shared/model/json';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { ContestVoteItem } from '../domain/contest_vote_item';
import { readContestVoteItem } from './contest_vote_item_response';
import { decisionOn } from './decision';

const voteRefusals = [
  ['noItem', "You don't have this vote item."],
  ['ownEntry', 'You cannot vote for your own entry.'],
  ['sameDevice', 'You cannot vote between the same devices.'],
  ['alreadyVoted', 'You have already voted for this entry today.'],
] as const;

export type VoteDecision = 'accepted' | (typeof voteRefusals)[number][0];

class ContestVoteRepository {
  constructor(private readonly client: AppHttpClient) {}

  getVoteItems(): Promise<Result<readonly ContestVoteItem[]>> {
    return resultOf(async () => {
      const items = await this.client.get('contest/user-vote-items/', { returnList: true });
      return items.map((item) => readContestVoteItem(jsonMap(item)));
    });
  }

  vote(pictureId: string, voteItemId: string) {
    const requestBody = { picture_id: pictureId, vote_item_id: voteItemId };
    const path = 'contest/user-vote-items/vote/';
    const request = resultOf(() => this.client.post(path, { requestBody }));
    return decisionOn(request, voteRefusals);
  }
}

export const contestVoteRepositoryProvider = provider(
  (ref) => new ContestVoteRepository(ref.watch(appHttpClientProvider)),
  { name: 'contestVoteRepositoryProvider' },
);
