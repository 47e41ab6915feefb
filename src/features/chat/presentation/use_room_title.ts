import type { ChatRoomRouteArgs } from '@/router/routes';
import { useWatch } from '@/state/react';
import { chatRoomsProvider } from '../state/chat_rooms_state';

/** The character's name, which may have changed since the room was opened. */
export function useRoomTitle({ roomId, roomTitle }: ChatRoomRouteArgs): string {
  const rooms = useWatch(chatRoomsProvider).value ?? [];
  return rooms.find((room) => room.roomId === roomId)?.avatarName ?? roomTitle;
}
