/*
 * Lists, opens and creates the signed-in user's chat rooms, reads their messages, marks them read
 * and archives them. Routes that name a room go through findRoom, which searches only the caller's
 * own rooms, so somebody else's id ends exactly like an unknown one. The describe functions then
 * turn the room and its messages into the response. The chatting routes reuse findRoom, and also
 * isInUse and needsFollow, so that what a room's description reports is what decides whether a
 * message is accepted.
 */
import { fieldRefusal, notFound, OK } from '../answers';
import type { App, Call } from '../http';
import { pageOf } from '../paging';
import { characters, portraitPath } from '../world/characters';
import { chatCounts } from '../world/chat_counts';
import { chatPassOf } from '../world/chat_replies';
import { type ChatMessage, type ChatRoom, chatRooms } from '../world/chat_rooms';
import { follows } from '../world/follows';
import { requireUser } from '../world/sessions';
import { users } from '../world/users';
import type { World } from '../world/world';
import { findVisible } from './characters';

/**
 * Serves both as the default page of /chat/list/ and as the number of messages embedded in a
 * room's description.
 */
const PAGE_SIZE = 50;

/** Rooms and their messages. */
export function register(app: App): void {
  app.post('/chat/chatroom/list/', (call) => {
    const user = requireUser(call);
    return {
      chatrooms: chatRooms(call.world)
        .of(user.id)
        .map((room) => describeEntry(call, room)),
      chat_count_today: chatCounts(call.world).of(user.id),
    };
  });

  app.post('/chat/chatroom/create/', (call) => {
    const user = requireUser(call);
    const character = findVisible(call, call.form.integer('character_id'));
    const rooms = chatRooms(call.world);
    // Checked before an existing room is looked up, so even a room made earlier is not returned
    // here once its character has no persona.
    if (!character.persona) throw fieldRefusal('character_id', 'This character has no settings.');
    // Repeating the request leads back to the room that is already there instead of adding a
    // second one.
    const room = rooms.between(user.id, character) ?? rooms.add(user.id, character);
    return { room_id: room.id };
  });

  app.get('/chat/chatroom/:id', (call) => describe(call, findRoom(call, call.params.id)));

  app.get('/chat/list/', (call) => {
    const room = findRoom(call, call.query.get('room_id'));
    const size = Number(call.query.get('page_size') ?? PAGE_SIZE);
    return {
      results: pageOf(call, room.messages, size).map((message) =>
        describeMessage(call, room, message),
      ),
    };
  });

  app.post('/chat/alreadyread/', (call) => {
    findRoom(call, call.form.text('chatroom_id')).unreadCount = 0;
    return OK;
  });

  app.post('/chat/archive/', (call) => {
    findRoom(call, call.form.text('chatroom_id')).archive();
    return OK;
  });
}

/** Other people's rooms don't exist for the caller. */
export function findRoom(call: Call, id: string | null | undefined): ChatRoom {
  // A null or undefined id, as from an absent query parameter, matches no room and ends in not
  // found.
  const room = chatRooms(call.world)
    .of(requireUser(call).id)
    .find((room) => room.id === id);
  if (room) return room;
  throw notFound();
}

/**
 * The room holds its own reference to the character, so it can still be described after the
 * character has left the world; only this lookup by id shows the difference.
 */
export function isInUse(world: World, { character }: ChatRoom): boolean {
  return characters(world).get(character.id) !== undefined;
}

export function needsFollow(world: World, { userId, character }: ChatRoom): boolean {
  const { ownerId, persona } = character;
  // Owners need not follow themselves. With owner 9 and scope FOLLOWER_ONLY, user 9 gets false
  // here, while user 7 gets true until 7 follows 9.
  if (userId === ownerId || persona?.scope !== 'FOLLOWER_ONLY') return false;
  return !follows(world).has(userId, ownerId);
}

function describeEntry(call: Call, room: ChatRoom) {
  // Messages are ordered newest first; the slice in describe relies on that too. In an empty room
  // latest is undefined, and both of its fields become null.
  const [latest] = room.messages;
  return {
    chatroom_id: room.id,
    avatar_name: room.character.name,
    avatar_image_url: iconOf(call, room),
    latest_chat: latest?.text ?? null,
    latest_chat_created_at: latest ? new Date(latest.createdAt).toISOString() : null,
    unread_count: room.unreadCount,
    websocket_url: chatPassOf(room.userId),
  };
}

function describe(call: Call, room: ChatRoom) {
  const { character } = room;
  // The owner's account may be gone, in which case both author fields are sent as empty strings.
  const author = users(call.world).get(character.ownerId);
  return {
    chatroom_id: room.id,
    name: character.name,
    room_icon: iconOf(call, room),
    room_wallpaper: null,
    character_id: character.id,
    author_name: author?.name ?? '',
    author_username: author?.username ?? '',
    is_me: character.ownerId === room.userId,
    is_need_to_follow: needsFollow(call.world, room),
    is_use: isInUse(call.world, room),
    chat_list: room.messages
      .slice(0, PAGE_SIZE)
      .map((message) => describeMessage(call, room, message)),
  };
}

/** Only the author's name distinguishes a person's message from a character's. */
function describeMessage(call: Call, room: ChatRoom, message: ChatMessage) {
  const { id, name } = room.character;
  // The caller can stand in for the person who wrote the message, because the rooms that get here
  // come from findRoom and belong to the caller.
  const speaker = message.isReply
    ? { character_id: id, character_name: name, avatar_image_url: iconOf(call, room) }
    : { author_name: requireUser(call).name };
  return {
    chat_id: message.id,
    text: message.text,
    is_edit: message.isCorrected,
    created_at: new Date(message.createdAt).toISOString(),
    ...speaker,
  };
}

function iconOf(call: Call, { character }: ChatRoom): string {
  return call.fileUrl(portraitPath(character, 'face'));
}
