import { provider } from '@/state';
import { chatRoomsProvider } from './chat_rooms_state';

/** The number of unread replies in all chat rooms. */
export const unreadChatCountProvider = provider(
  (ref) => {
    const rooms = ref.watch(chatRoomsProvider).value ?? [];
    return rooms.reduce((sum, room) => sum + room.unreadCount, 0);
  },
  { name: 'unreadChatCountProvider' },
);
