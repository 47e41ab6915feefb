/*
 * Shows the person's chat rooms and keeps them current while the page is open. The list is loaded
 * through `chatRoomsProvider`; after that a channel connection passes frames to the same provider,
 * and the rows are drawn from it. A start of the connection or a gap in it reloads the list, since
 * messages may have been missed. An empty list gives way to the guide.
 */
import { UserCirclePlusIcon } from '@phosphor-icons/react/dist/csr/UserCirclePlus';
import { OwnCharacterIcons } from '@/features/character/presentation/own_character_icons';
import { TextAction } from '@/features/character/presentation/text_action';
import { useBuildContext } from '@/router';
import { CharacterListRoute, ChatStartRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppPopButton } from '@/shared/presentation/buttons/app_pop_button';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AsyncContent } from '@/shared/presentation/layout/async_content';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import type { ChatRoom } from '../../domain/chat_room';
import { chatRoomsProvider } from '../../state/chat_rooms_state';
import { useChatChannel } from '../use_chat_channel';
import { ChatGuide } from './chat_guide';
import styles from './chat_room_list_page.module.css';
import { ChatRoomTile } from './chat_room_tile';
import { RemainingChats } from './remaining_chats';

export function ChatRoomListPage() {
  const ref = useProviderRef();
  const l10n = useL10n();
  // A failed load counts as loaded too, so the channel opens even then, and its start tries the
  // list again.
  const hasLoaded = useWatch(chatRoomsProvider, ({ kind }) => kind !== 'loading');
  // The reload must not set the list back to `loading`. That would turn `hasLoaded` off, close the
  // channel and open it again, and the new start would reload once more, without end.
  const reload = () => void ref.notifier(chatRoomsProvider).reload();
  // A pull to refresh resets `hasLoaded`, and so reopens a dead channel, too.
  useChatChannel(
    {
      // The page keeps no copy of the rooms: the notifier takes the frame, and the change comes
      // back through the provider.
      onFrame: (frame) => void ref.notifier(chatRoomsProvider).updateRoomMessage(frame),
      onStart: reload,
      onGap: reload,
    },
    hasLoaded,
  );
  return (
    <AppPage
      head={<Head />}
      className={styles.body}
      onRefresh={() => ref.invalidate(chatRoomsProvider)}
    >
      <AsyncContent provider={chatRoomsProvider} failureText={l10n.errorOccurred}>
        {(list) => (list.length === 0 ? <ChatGuide /> : <Rooms rooms={list} />)}
      </AsyncContent>
    </AppPage>
  );
}

/**
 * Stands outside `AsyncContent`, so the title, the new chat button and the remaining count stay in
 * place while the list loads or has failed.
 */
function Head() {
  // The page can also be shown with nothing to go back to; `canClose` is false then, and the back
  // button is left out.
  const { router, canClose } = useBuildContext();
  const l10n = useL10n();
  return (
    <header className={styles.head}>
      <div className={styles.titleRow}>
        {canClose && <AppPopButton />}
        <h1 className={styles.title}>{l10n.chat}</h1>
        <AppIconButton
          icon={<UserCirclePlusIcon weight="bold" color="var(--primary)" />}
          label={l10n.newChat}
          onPressed={() => void router.push(ChatStartRoute)}
        />
      </div>
      <RemainingChats />
    </header>
  );
}

/**
 * Gets at least one room, since the page handles the empty list. The rows are keyed by `roomId`,
 * so a tile stays with its room when the order changes.
 */
function Rooms({ rooms }: { readonly rooms: readonly ChatRoom[] }) {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Logs `startChat`, unlike the icon in the head, which opens the same route without an event.
  const startChat = () => {
    void router.push(ChatStartRoute);
    ref.read(amplitudeServiceProvider).logEvent('startChat');
  };
  return (
    <>
      <div className={styles.section}>
        <h2 className={styles.heading}>{l10n.character}</h2>
        <TextAction text={l10n.seeAll} onPressed={() => void router.push(CharacterListRoute)} />
      </div>
      <OwnCharacterIcons />
      <ul className={styles.rooms}>
        {rooms.map((room) => (
          <li key={room.roomId}>
            <ChatRoomTile room={room} />
          </li>
        ))}
      </ul>
      <div className={styles.start}>
        <AppOutlinedButton
          width="100%"
          height={s(48)}
          text={l10n.startNewChat}
          onPressed={startChat}
        />
      </div>
    </>
  );
}
