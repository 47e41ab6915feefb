import { postRepositoryProvider } from '@/features/post/data/post_repository';
import type { PushMessage } from '@/platform/cloud/push';
import type { BuildContext } from '@/router';
import {
  ChatRoomListRoute,
  NotificationRoute,
  PostCollectionDetailsRoute,
  PostRoute,
  UserRouteRoute,
} from '@/router/routes';
import type { TabsRouter } from '@/router/tabs_router';
import { notificationTypeFrom } from '@/shared/model/notification_type';
import {
  appBadgeCounterProvider,
  clearNotificationBadge,
} from '@/shared/services/app_badge_counter';
import type { Ref } from '@/state';
import { isPathPart } from '../../domain/deep_link';
import { letIn } from './let_in';

/** Opens the page that a tapped notification is about. Returns false if it could not be loaded. */
export async function openPushMessage(
  context: BuildContext,
  ref: Ref,
  tabs: TabsRouter,
  { data }: PushMessage,
): Promise<false | undefined> {
  if (!(await letIn(context, ref))) return;
  switch (notificationTypeFrom(data.type ?? '')) {
    case 'replyFromCharacter':
      void ref.read(appBadgeCounterProvider).clearChatNotificationBadge();
      showChats(context, tabs);
      return;
    case 'addNotification':
      clearNotificationBadge(ref);
      return openNotification(context, ref, data);
    case 'unknown':
      return;
  }
}

/** Opens the chat tab, or the chats above a form, which stays in place. */
function showChats(shell: BuildContext, tabs: TabsRouter): void {
  shell.router.popToRoot();
  if (!shell.isOnTop) {
    void shell.router.push(ChatRoomListRoute);
    return;
  }
  const { name } = ChatRoomListRoute;
  tabs.setActiveIndex(tabs.tabs.findIndex(({ definition }) => definition.initial.name === name));
}

async function openNotification(
  context: BuildContext,
  ref: Ref,
  { post_id: pictureId, user_id: username, collection_id: collectionId }: PushMessage['data'],
): Promise<false | undefined> {
  const { router } = context;
  if ([pictureId, username, collectionId].some((id) => id && !isPathPart(id))) return;
  if (pictureId) {
    const post = await ref.read(postRepositoryProvider).getPost(pictureId);
    if (!post.ok) return false;
    if (!(await letIn(context, ref))) return;
    void router.push(PostRoute({ initialPost: post.value, heroTag: '' }));
  } else if (username) {
    void router.push(UserRouteRoute({ username }));
  } else if (collectionId) {
    const route = { postCollectionId: collectionId, isInvited: true };
    void router.push(PostCollectionDetailsRoute(route));
  } else {
    void router.push(NotificationRoute);
  }
}
