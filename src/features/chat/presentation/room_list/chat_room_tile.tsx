/*
 * Draws one room as a button with its picture, name, latest message, time and unread count. A
 * press opens the room and logs an event.
 */
import { useBuildContext } from '@/router';
import { ChatRoomRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { latestMessageTime } from '../../domain/chat_days';
import type { ChatRoom } from '../../domain/chat_room';
import styles from './chat_room_tile.module.css';

export function ChatRoomTile({ room }: { readonly room: ChatRoom }) {
  const { router } = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // `time` may be missing, and its place then stays blank. An `unreadCount` of 0 gets no badge,
  // while 1 or more shows the number.
  const { roomId, avatarName, latestMessageCreatedAt: time, unreadCount } = room;
  const open = () => {
    // Passes the name as it is, even if empty; the translated substitute is for the tile alone.
    // The opened room uses this title until it finds a name in the room list.
    void router.push(ChatRoomRoute({ roomId, roomTitle: avatarName }));
    ref.read(amplitudeServiceProvider).logEvent('createChatRoom', {
      fromWhere: 'chatRoomListPage',
      where: 'chatRoomListPage',
      isFirst: 'False',
    });
  };
  return (
    <button type="button" className={styles.tile} onClick={open}>
      <span className={styles.picture}>
        <AppRoundImage url={room.userImageUrl} size={s(48)} />
      </span>
      <span className={styles.name}>{avatarName || l10n.character}</span>
      <span className={styles.time}>{time && latestMessageTime(time, new Date())}</span>
      <span className={styles.message}>{room.latestMessage}</span>
      {unreadCount > 0 && <span className={styles.unread}>{unreadCount}</span>}
    </button>
  );
}
