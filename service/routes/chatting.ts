/*
 * Accepts messages to characters, corrects the characters' replies, refills the daily count for
 * diamonds, and adds control routes that set up chat state. Sending runs in a fixed order: find
 * the room, check the text, check the right to send, and only then store the message, schedule the
 * reply and advance the count and the mission. Refusals are thrown, so they have to come before
 * the first change. The control routes choose their account with namedAccount instead of taking
 * the signed-in user.
 */
import { fieldRefusal, forbidden, notFound, OK, Refusal } from '../answers';
import { DAY } from '../clock';
import { namedAccount } from '../control';
import type { App, Call } from '../http';
import { blocks } from '../world/blocks';
import { channels } from '../world/channels';
import { chatCounts } from '../world/chat_counts';
import { chatChannelOf, reply, replyLater } from '../world/chat_replies';
import { type ChatRoom, chatRooms } from '../world/chat_rooms';
import { configuration } from '../world/configuration';
import { missions } from '../world/missions';
import { requireUser } from '../world/sessions';
import { wallet } from '../world/wallet';
import { findRoom, isInUse, needsFollow } from './chat_rooms';

const LONGEST_TEXT = 500;

/** Sending and correcting messages, and the daily limit. */
export function register(app: App): void {
  app.post('/chat/post/accept/', (call) => {
    const { world } = call;
    const room = findRoom(call, call.json.text('chatroom_id'));
    const text = call.json.text('text');
    checkNotBlank('text', text);
    // The length is in UTF-16 units and includes surrounding spaces: 500 units pass, 501 don't,
    // and many emoji count as two.
    if (text.length > LONGEST_TEXT) throw fieldRefusal('text', 'This field is too long.');
    // Must stay ahead of room.add, because nothing takes a stored message back when a later check
    // throws.
    checkMaySend(call, room);
    const message = room.add(text, false, world.clock.now());
    replyLater(world, room);
    return {
      chat_id: message.id,
      created_at: new Date(message.createdAt).toISOString(),
      chat_count_today: chatCounts(world).change(room.userId, 1),
      mission: missions(world).did(room.userId, 'SEND_CHAT'),
    };
  });

  app.patch('/chat/chat/:id/', (call) => {
    // The path holds no room id, so all of the caller's rooms are searched. A message in another
    // person's room is therefore not found, rather than forbidden.
    const message = chatRooms(call.world)
      .of(requireUser(call).id)
      .flatMap((room) => room.messages)
      .find(({ id }) => id === call.params.id);
    if (!message) throw notFound();
    // Only what a character said can be corrected, not the caller's own messages.
    if (!message.isReply) throw forbidden();
    const text = call.form.text('fixed_text');
    checkNotBlank('fixed_text', text);
    Object.assign(message, { text, isCorrected: true });
    return OK;
  });

  app.post('/chat/user_chat_counts/refill_chat_count/', (call) => {
    const { id } = requireUser(call);
    const config = configuration(call.world);
    // The condition itself makes the payment, so the count is changed only after a successful
    // charge.
    if (!wallet(call.world).chargeDiamonds(id, config.number('chat_recovery_diamonds'))) {
      throw new Refusal(400, { message: 'You do not have enough diamonds.' });
    }
    // The count is of messages used, so a refill lowers it: a setting of 10 asks for a change of
    // -10.
    const times = config.number('chat_recovery_times');
    return { chat_count_today: chatCounts(call.world).change(id, -times) };
  });

  registerControl(app);
}

function checkNotBlank(name: string, text: string): void {
  // Trimming is only for the test; the text is stored with its spaces.
  if (text.trim() === '') throw fieldRefusal(name, 'This field may not be blank.');
}

function checkMaySend(call: Call, room: ChatRoom): void {
  const { world } = call;
  // Comes first so that a block is reported with its own explanation and not as the plain refusal
  // below.
  if (blocks(world).between(room.userId, room.character.ownerId)) {
    throw new Refusal(403, { detail: 'You are in a blocking relationship with the author.' });
  }
  if (!isInUse(world, room) || needsFollow(world, room)) throw forbidden();
  if (chatCounts(world).isSpent(requireUser(call))) {
    throw new Refusal(400, { message: 'The number of chats has exceeded the limit.' });
  }
}

function registerControl(app: App): void {
  app.post('/_control/chat/count', (call) => {
    chatCounts(call.world).set(namedAccount(call).id, call.json.integer('count'));
    return {};
  });

  app.post('/_control/chat/say', (call) => {
    reply(call.world, namedRoom(call), call.json.optionalText('text'));
    return {};
  });

  app.post('/_control/chat/history', (call) => {
    const room = namedRoom(call);
    // The oldest message is last in the list, so the added history ends one DAY before it, or one
    // DAY before now in an empty room.
    const lastAt = (room.messages.at(-1)?.createdAt ?? call.world.clock.now()) - DAY;
    const lines = ['Do you remember?', 'Every word of it, however long ago it was said.'];
    room.addEarlier(lines, call.json.integer('add'), lastAt);
    return {};
  });

  app.post('/_control/chat/sockets', (call) => {
    const sockets = channels(call.world).listenersOf(chatChannelOf(namedAccount(call).id));
    // Only a JSON true drops the connections; a missing value or the string "true" just reports
    // the number.
    if (call.json.raw('drop') === true) for (const socket of sockets) socket.terminate();
    return { open: sockets.length };
  });
}

function namedRoom(call: Call): ChatRoom {
  // If two characters share the name, the first matching room is taken.
  const room = chatRooms(call.world)
    .of(namedAccount(call).id)
    .find(({ character }) => character.name === call.json.text('character'));
  if (room) return room;
  throw new Refusal(404, 'There is no such room');
}
