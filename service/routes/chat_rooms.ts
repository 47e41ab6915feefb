import { fieldRefusal } from '../answers';
import type { App } from '../http';
import { portraitPath } from '../world/characters';
import { chatRooms } from '../world/chat_rooms';
import { requireUser } from '../world/sessions';
import { findVisible } from './characters';

export function register(app: App): void {
  app.post('/chat/chatroom/list/', (call) => {
    const user = requireUser(call);
    return {
      chatrooms: chatRooms(call.world)
        .of(user.id)
        .map(({ id, character }) => ({
          chatroom_id: id,
          avatar_name: character.name,
          avatar_image_url: call.fileUrl(portraitPath(character, 'face')),
          latest_chat: null,
          latest_chat_created_at: null,
          unread_count: 0,
          websocket_url: `/chat/${user.id}`,
        })),
    };
  });

  app.post('/chat/chatroom/create/', (call) => {
    const user = requireUser(call);
    const character = findVisible(call, call.form.integer('character_id'));
    const rooms = chatRooms(call.world);
    if (!character.persona) throw fieldRefusal('character_id', 'This character has no settings.');
    const room = rooms.between(user.id, character) ?? rooms.add(user.id, character);
    return { room_id: room.id };
  });
}
