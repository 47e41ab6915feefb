import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { postCollectionInvitationRepositoryProvider } from '@/features/post_collection/data/invitation_repository';
import type { BuildContext } from '@/router';
import {
  ConnectWithXRoute,
  HashtagDetailsRoute,
  PostCollectionDetailsRoute,
  PostRoute,
  ResetPasswordRoute,
  ThemeDetailRoute,
  UserRouteRoute,
} from '@/router/routes';
import { appAsyncAction } from '@/shared/presentation/app_async_action';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import type { Ref } from '@/state';
import { readDeepLink } from '../../domain/deep_link';
import { letIn } from './let_in';

/**
 * Opens a link with the client's own scheme. Returns false if its page could not be loaded. Never
 * log it: it can contain a token.
 */
export async function initUniLinks(
  context: BuildContext,
  ref: Ref,
  text: string,
): Promise<false | undefined> {
  if (!(await letIn(context, ref))) return;
  const { router } = context;
  const link = readDeepLink(text);
  switch (link?.kind) {
    case 'passwordReset':
      void router.pushPlain(ResetPasswordRoute({ token: link.token }));
      return;
    case 'theme':
      void router.pushPlain(ThemeDetailRoute({ themeId: link.themeId }));
      return;
    case 'post':
      return openPost(context, ref, link.pictureId);
    case 'hashtag':
      void router.push(HashtagDetailsRoute({ hashtagName: link.hashtagName }));
      return;
    case 'collectionInvitation':
      return openInvitation(context, ref, link.invitationLinkId);
    case 'collection':
      void router.push(PostCollectionDetailsRoute({ postCollectionId: link.postCollectionId }));
      return;
    case 'connectWithX':
      void router.push(ConnectWithXRoute);
      return;
    case 'user':
      void router.push(UserRouteRoute({ username: link.username }));
      return;
    case undefined:
      return;
  }
}

async function openPost(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): Promise<false | undefined> {
  const post = await ref.read(postRepositoryProvider).getPost(pictureId);
  if (!(await letIn(context, ref))) return;
  if (!post.ok) {
    showToast(context, ref, context.l10n.failedToGetPostData, { type: 'error' });
    return false;
  }
  const heroTag = `link-${pictureId}`;
  const route = PostRoute({ initialPost: post.value, heroTag });
  void context.router.pushPlain(route);
}

async function openInvitation(
  context: BuildContext,
  ref: Ref,
  invitationLinkId: string,
): Promise<false | undefined> {
  const invitations = ref.read(postCollectionInvitationRepositoryProvider);
  const answer = invitations.isInviteLinkValid(invitationLinkId);
  await appAsyncAction(context, ref, answer, {
    holds: false,
    onSuccess: async (postCollectionId) => {
      if (!(await letIn(context, ref))) return;
      void context.router.push(PostCollectionDetailsRoute({ postCollectionId, invitationLinkId }));
    },
  });
  if (!(await answer).ok) return false;
}
