/*
 * Lists the invitations a person has received, answers them, and makes and checks invite links.
 * Answers to a listed invitation are keyed by the collection's id, but those to a link by the
 * link's id. generateInviteLink yields the id that isInviteLinkValid and acceptInviteByLink take,
 * and the check leads from it to the collection.
 */
import { type Result, resultOf } from '@/shared/domain/result';
import { textAt } from '@/shared/model/json';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { type AppHttpClient, appHttpClientProvider } from '@/shared/network/app_http_client';
import { provider } from '@/state';
import type { InvitedPostCollection } from '../domain/post_collection';
import { readInvitation, readPage } from './collection_response';

/** The requests for invitations to a collection, by name and by link. */
class PostCollectionInvitationRepository {
  constructor(private readonly client: AppHttpClient) {}

  getInvitedPostCollectionList(page: number): Promise<Result<PageWithList<InvitedPostCollection>>> {
    const path = `collection/list-inviting-user/?page=${page}`;
    return resultOf(async () => readPage(await this.client.get(path), readInvitation));
  }

  acceptInviteByNotification(id: string): Promise<Result<unknown>> {
    const requestBody = { collection_id: id };
    // Accepting and denying use the same path; POST accepts and DELETE denies.
    return resultOf(() => this.client.post('collection/participate/push/', { requestBody }));
  }

  denyInviteByNotification(id: string): Promise<Result<unknown>> {
    // Unlike the body for accepting, this one is sent with JSON encoding turned off.
    const form = { requestBody: { collection_id: id }, enableJsonEncode: false };
    return resultOf(() => this.client.delete('collection/participate/push/', form));
  }

  /** Returns the id of a new link. */
  generateInviteLink(id: string): Promise<Result<string>> {
    const requestBody = { collection_id: id };
    return resultOf(async () => {
      // Awaited inside resultOf, so that the request and the reading of the id share one Result.
      const answer = await this.client.post('collection/invite_link/generate/', { requestBody });
      return textAt(answer, 'collection_invite_link_id');
    });
  }

  /** Returns the id of the collection that the link opens. */
  isInviteLinkValid(linkId: string): Promise<Result<string>> {
    // The link id is a query value here: unencoded, an "&" or "#" in it would cut it short.
    const path = `collection/invite_link/valid?id=${encodeURIComponent(linkId)}`;
    return resultOf(async () => textAt(await this.client.get(path), 'collection_id'));
  }

  acceptInviteByLink(linkId: string): Promise<Result<unknown>> {
    // This key takes the id of the link, not that of the collection as in
    // acceptInviteByNotification.
    const requestBody = { collection_invite_link_id: linkId };
    return resultOf(() => this.client.post('collection/participate/link/', { requestBody }));
  }
}

export const postCollectionInvitationRepositoryProvider = provider(
  (ref) => new PostCollectionInvitationRepository(ref.watch(appHttpClientProvider)),
  { name: 'postCollectionInvitationRepositoryProvider' },
);
