/*
 * Puts a chat room together: title bar, reversed message list, and a footer with the composer or,
 * in a closed room, a banner over it. Frames from the chat channel go into the providers for
 * messages and rooms, and the list and composer redraw from there. The page itself holds what
 * lives as long as the visit: whether something was sent, whether the creator was followed, and
 * which reply is being corrected.
 */
import { GearSixIcon } from '@phosphor-icons/react/dist/csr/GearSix';
import { QuestionIcon } from '@phosphor-icons/react/dist/csr/Question';
import { useRef, useState } from 'react';
import { peopleChangesProvider } from '@/features/profile/state/people_bus';
import { type BuildContext, useBuildContext } from '@/router';
import { type ChatRoomRouteArgs, ChatRoomSettingRoute } from '@/router/routes';
import { shouldShowChatOnboardingProvider } from '@/shared/config/one_time_flags';
import { useOnMount } from '@/shared/hooks/use_on_mount';
import { useStream } from '@/shared/hooks/use_stream';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { scrollToTop } from '@/shared/presentation/lists/scroll_to_top';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { appBadgeCounterProvider } from '@/shared/services/app_badge_counter';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { ChatFrame, ChatMessage } from '../../domain/chat_message';
import { emptyChatRoomDetail } from '../../domain/chat_room';
import { chatMessagesProvider, chatRoomDetailProvider } from '../../state/chat_messages_state';
import { chatRoomsProvider } from '../../state/chat_rooms_state';
import { showNurtureExplainDialog } from '../dialogs/nurture_explain_dialog';
import { useChatChannel } from '../use_chat_channel';
import { useRoomTitle } from '../use_room_title';
import styles from './chat_room_page.module.css';
import { Composer, type Correction } from './composer';
import { MessageList } from './message_list';
import { RoomBanner } from './room_banner';

export function ChatRoomPage(props: ChatRoomRouteArgs) {
  const { roomId } = props;
  const context = useBuildContext();
  const ref = useProviderRef();
  const roomTitle = useRoomTitle(props);
  const detail = useWatch(chatRoomDetailProvider(roomId));
  const area = useRef<HTMLElement>(null);
  const [hasSent, setHasSent] = useState(false);
  // The creator may be followed on their own page, after the room was loaded.
  const [hasFollowed, setHasFollowed] = useState(false);
  // A room that isn't in use stays closed whatever the person follows. If it is in use but needs a
  // follow, it is closed until `hasFollowed` turns true, and closes again after an unfollow.
  const isClosed = !detail.isUse || (detail.isNeedToFollow && !hasFollowed);
  const { correction, correct, onCorrected } = useCorrection(roomId, isClosed);

  useOnMount(() => arrive(context, ref));
  // Changes of another kind or about other people are ignored. Without the name check, following
  // anybody would open the room.
  useStream(peopleChangesProvider, (change) => {
    if (change.kind !== 'follow' || change.username !== detail.authorUsername) return;
    setHasFollowed(change.isFollow);
  });
  // Frames of other rooms are dropped here, so `receive` can take the room id from the frame. The
  // other two callbacks make up for what the channel didn't deliver: one looks for a reply that is
  // still awaited, the other catches up on messages.
  useChatChannel({
    onFrame: (frame) => frame.roomId === roomId && receive(ref, frame),
    onStart: () => void ref.notifier(chatMessagesProvider(roomId)).lookForAwaitedReply(),
    onGap: () => void ref.notifier(chatMessagesProvider(roomId)).catchUp(),
  });

  // The list is reversed, so its top is the end with the newest message. `hasSent` is never reset
  // during the visit and lets the list show the placeholder for a reply.
  const onSent = () => {
    setHasSent(true);
    scrollToTop(area.current);
  };

  // The composer stays mounted while the room is closed, which keeps its state for when the room
  // opens again. `inert` takes it out of reach of pointer, keyboard and screen readers.
  return (
    <div className={styles.page}>
      <AppBar
        isLow
        title={roomTitle}
        actions={<RoomActions roomId={roomId} roomTitle={roomTitle} />}
      />
      <main>
        <ScrollArea ref={area} isReversed>
          <MessageList
            roomId={roomId}
            hasSent={hasSent}
            correctedId={correction?.reply.chatId}
            onCorrect={correct}
          />
        </ScrollArea>
      </main>
      <footer className={styles.foot}>
        <div inert={isClosed} className={isClosed ? styles.covered : undefined}>
          <Composer
            roomId={roomId}
            correction={correction}
            onSent={onSent}
            onCorrected={onCorrected}
          />
        </div>
        {isClosed && <RoomBanner roomId={roomId} />}
      </footer>
    </div>
  );
}

/** A correction can't be cancelled, so it has to end when the history with its reply is deleted. */
function useCorrection(roomId: string, isClosed: boolean) {
  const [chosen, choose] = useState<Correction>();
  const { items } = useWatch(chatMessagesProvider(roomId));
  // Derived on each render instead of being cleared by an effect: once the reply's id is no longer
  // among the messages, the correction is gone in that same render.
  const isThere =
    chosen !== undefined && items.some(({ chatId }) => chatId === chosen.reply.chatId);
  // Closing the room hides the correction but keeps `chosen`, so it comes back when the room
  // reopens. `correct` wraps the reply in a new object each time, and the composer relies on that
  // identity to start over when the same reply is selected twice.
  return {
    correction: isThere && !isClosed ? chosen : undefined,
    correct: isClosed ? undefined : (reply: ChatMessage) => choose({ reply }),
    // Another reply may have been selected while the correction was in flight.
    onCorrected: (chatId: string) =>
      choose((open) => (open?.reply.chatId === chatId ? undefined : open)),
  };
}

function RoomActions({ roomId, roomTitle }: ChatRoomRouteArgs) {
  const context = useBuildContext();
  const l10n = useL10n();
  const names = useControlNames();
  const detail = useWatch(chatRoomDetailProvider(roomId));
  const { characterId, isMe } = detail;
  // While the detail is still the shared empty object, these arguments are placeholders. The
  // settings button therefore has no handler until another object takes its place; the check
  // compares identity, not content.
  const settings = ChatRoomSettingRoute({ roomId, roomTitle, characterId, isMe });
  const openSettings = () => void context.push(settings);
  return (
    <div className={styles.actions}>
      <AppIconButton
        icon={<QuestionIcon />}
        label={names.help}
        onPressed={() => showNurtureExplainDialog(context)}
      />
      <AppIconButton
        icon={<GearSixIcon />}
        label={l10n.settings}
        onPressed={detail === emptyChatRoomDetail ? undefined : openSettings}
      />
    </div>
  );
}

/**
 * The badge is cleared on every visit, before the early return. The flag is switched off before
 * the dialog opens, so the explanation doesn't depend on how it is closed to stay away next time.
 */
function arrive(context: BuildContext, ref: Ref): void {
  void ref.read(appBadgeCounterProvider).clearChatNotificationBadge();
  if (!ref.read(shouldShowChatOnboardingProvider)) return;
  ref.notifier(shouldShowChatOnboardingProvider).update(false);
  showNurtureExplainDialog(context);
}

/**
 * Both providers need the frame: one holds the messages of this room, the other the list of rooms
 * with their latest message.
 */
function receive(ref: Ref, frame: ChatFrame): void {
  ref.notifier(chatMessagesProvider(frame.roomId)).receiveMessage(frame.reply);
  void ref.notifier(chatRoomsProvider).updateRoomMessage(frame);
  ref.read(amplitudeServiceProvider).logEvent('receiveMessage');
}
