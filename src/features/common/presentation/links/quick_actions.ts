import { getMainCharacterWithChatRoom } from '@/features/chat/state/main_character_chat_room';
import type { L10n } from '@/gen_l10n/l10n';
import { onQuickAction, setQuickActions } from '@/platform/quick_actions';
import type { BuildContext } from '@/router';
import {
  ChatRoomRoute,
  ChatStartRoute,
  NotificationRoute,
  T2iGenerateRoute,
} from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { launchInApp } from '@/shared/presentation/launch_url';
import type { Ref } from '@/state';
import { letIn } from './let_in';

interface AppQuickAction {
  readonly type: string;
  readonly title: (l10n: L10n) => string;
  /** For a page that has to be loaded: false if that failed. */
  readonly perform: (context: BuildContext, ref: Ref) => Promise<false | undefined> | undefined;
}

const quickActions: readonly AppQuickAction[] = [
  {
    type: 'create',
    title: (l10n) => l10n.create,
    perform: ({ router }) => void router.push(T2iGenerateRoute()),
  },
  {
    type: 'view_notification',
    title: (l10n) => l10n.viewNotification,
    perform: ({ router }) => void router.push(NotificationRoute),
  },
  { type: 'chat_with_oc', title: (l10n) => l10n.chatWithOC, perform: chatWithMainCharacter },
  {
    type: 'join_discord',
    title: (l10n) => l10n.joinDiscord,
    perform: (context, ref) =>
      void launchInApp(context, ref, ref.read(appSettingsProvider).communityChatUrl),
  },
];

/** Registers the shortcuts of the app icon, and handles them while the tabs are mounted. */
export function followQuickActions(context: BuildContext, ref: Ref): () => void {
  void setQuickActions(
    quickActions.map(({ type, title }) => ({ type, localizedTitle: title(context.l10n) })),
  );
  return onQuickAction(async (type) => {
    if (!(await letIn(context, ref))) return;
    return quickActions.find((action) => action.type === type)?.perform(context, ref);
  });
}

async function chatWithMainCharacter(context: BuildContext, ref: Ref): Promise<false | undefined> {
  const answer = await getMainCharacterWithChatRoom(ref);
  if (!(await letIn(context, ref))) return;
  const room = answer.ok ? answer.value : undefined;
  void context.router.push(room ? ChatRoomRoute(room) : ChatStartRoute);
  if (!answer.ok) return false;
}
