import { provider } from '@/state';
import { chatRoomsProvider } from './chat_rooms_state';

/** The replies of all chat rooms that wait to be read. */
export const unreadChatCountProvider = provider(
  (ref) => {
    const rooms = ref.watch(chatRoomsProvider).value ?? [];
    return rooms.reduce((sum, room) => sum + room.unreadCount, 0);
  },
  { name: 'unreadChatCountProvider' },
);
