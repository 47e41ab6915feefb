/*
 * Keeps the paged list of open invitations, answers them, and makes or accepts invitation links.
 * An answer goes to the repository first and then, as a change, through publishWhenDone; the list
 * hears it and drops the invitation. Making a link publishes nothing, as it changes no collection
 * shown here.
 */
import { appSettingsProvider } from '@/shared/config/app_settings';
import { type Result, success } from '@/shared/domain/result';
import { hear } from '@/shared/model/hear';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PagedAsyncValue, PageWithList } from '@/shared/model/paged_async_value';
import { notifierProvider, type Ref } from '@/state';
import { postCollectionInvitationRepositoryProvider as repositoryProvider } from '../data/invitation_repository';
import type { InvitedPostCollection } from '../domain/post_collection';
import { collectionChangesProvider, publishWhenDone } from './collection_bus';

class InvitedCollectionListStateNotifier extends PagedAsyncStateNotifier<InvitedPostCollection> {
  override build(): PagedAsyncValue<InvitedPostCollection> {
    hear(this.ref, collectionChangesProvider, ({ kind, id }) => {
      // List items are matched by the collection's id, which is also what both answering functions
      // put in their change.
      if (kind === 'accepted' || kind === 'declined') this.removeItem(id);
    });
    return super.build();
  }

  protected override fetch(page: number): Promise<Result<PageWithList<InvitedPostCollection>>> {
    return this.ref.read(repositoryProvider).getInvitedPostCollectionList(page);
  }
}

/** The invitations that the signed-in person has not answered. */
export const invitedCollectionListProvider = notifierProvider(
  () => new InvitedCollectionListStateNotifier(),
  { name: 'invitedCollectionListProvider' },
);

export function acceptInvitation(ref: Ref, id: string): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).acceptInviteByNotification(id);
  return publishWhenDone(ref, request, { kind: 'accepted', id });
}

export function denyInvitation(ref: Ref, id: string): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).denyInviteByNotification(id);
  return publishWhenDone(ref, request, { kind: 'declined', id });
}

/**
 * The request identifies the invitation by linkId alone. The collection's id is used just for the
 * published change, so it must belong to the same link for the right listeners to react.
 */
export function acceptInviteLink(ref: Ref, id: string, linkId: string): Promise<Result<unknown>> {
  const request = ref.read(repositoryProvider).acceptInviteByLink(linkId);
  return publishWhenDone(ref, request, { kind: 'joinedByLink', id });
}

/** Returns a new address on the service's web site with which anybody can join. */
export async function generateInviteLink(ref: Ref, id: string): Promise<Result<string>> {
  const linkId = await ref.read(repositoryProvider).generateInviteLink(id);
  // A failure is passed on as it is, so no address is ever built from a missing link id. A link id
  // of abc gives an address that ends in /collection-invitation/abc.
  if (!linkId.ok) return linkId;
  const { webBaseUrl } = ref.read(appSettingsProvider);
  return success(`${webBaseUrl}/collection-invitation/${linkId.value}`);
}
