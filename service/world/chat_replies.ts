import { smallTalk } from '../seed/chats';
import { channels } from './channels';
import type { ChatRoom } from './chat_rooms';
import { cloud } from './cloud';
import { settings } from './settings';
import type { World } from './world';

/** One websocket path carries the replies in all of a person's rooms. */
export function chatPassOf(userId: number): string {
  return `/chat/${userId}`;
}

export function chatChannelOf(userId: number): string {
  return `/ws${chatPassOf(userId)}/`;
}

/** Makes the character reply after a moment. */
export function replyLater(world: World, room: ChatRoom): void {
  const { replySeconds } = settings(world);
  if (replySeconds === false) return;
  world.clock.after(replySeconds * 1000, () => reply(world, room));
}

export function reply(world: World, room: ChatRoom, text = nextLine(room)): void {
  const message = room.add(text, true, world.clock.now());
  room.unreadCount += 1;
  channels(world).send(chatChannelOf(room.userId), {
    room: room.id,
    chat_id: message.id,
    message: text,
    created_at: new Date(message.createdAt).toISOString(),
  });
  const notification = { title: room.character.name, body: text };
  cloud(world).push({ data: { type: 'reply-from-character' }, notification }, room.userId);
}

/**
 * The character's example lines and some small talk, repeated from the start when all were said.
 */
function nextLine({ character: { persona }, messages }: ChatRoom): string {
  const examples = (persona?.sentences ?? []).map((line) => line.slice(line.indexOf('*') + 1));
  const lines = [...examples, ...(smallTalk[persona?.language ?? ''] ?? [])];
  return lines[messages.filter(({ isReply }) => isReply).length % lines.length] ?? '…';
}
