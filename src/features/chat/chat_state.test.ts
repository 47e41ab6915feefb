/*
 * Drives the chat providers and repositories through a test client with its own server. Tests
 * steer that server with control requests, prepare single failures with client.answer, and delay
 * or replace repository calls with spies. Each test starts signed in with the room list loaded,
 * usually opens a room by its character's name, and then compares the listed texts or counts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { charactersProvider } from '@/features/character/state/characters';
import { chatStartableMyCharactersProvider } from '@/features/character/state/chat_startable_characters';
import { openWebSocket, type WebSocketHandlers } from '@/platform/web_socket';
import { valueOrThrow } from '@/shared/domain/result';
import { analyticsProvider } from '@/shared/services/device_providers';
import { override } from '@/state';
import { startTestClient, type TestClient } from '@/testing/test_client';
import { listenToChatChannel } from './data/chat_channel';
import { ChatRepository, chatRepositoryProvider } from './data/chat_repository';
import { ChatRoomRepository, chatRoomRepositoryProvider } from './data/chat_room_repository';
import type { ChatMessage } from './domain/chat_message';
import { enterChatRoom } from './presentation/enter_chat_room';
import {
  calculateRemainingMessageProvider,
  chatTodayCountProvider,
} from './state/chat_count_today';
import { chatMessagesProvider } from './state/chat_messages_state';
import { chatRoomsProvider, chatWebsocketPassProvider } from './state/chat_rooms_state';
import { sendChatButtonStatusProvider } from './state/send_chat_button_status';
import { unreadChatCountProvider } from './state/unread_chat_count';

// Replaces the socket module for the whole file, so replies have to be handed in by the tests,
// through receiveMessage or through captured handlers.
vi.mock('@/platform/web_socket');

let client: TestClient;

// The room list must have arrived before a test starts, because open and several tests read its
// value without checking for undefined.
beforeEach(async () => {
  const analytics = { start() {}, setUserProperty() {}, logEvent() {} };
  client = await startTestClient([override(analyticsProvider, analytics)]);
  await client.signIn('member@example.com');
  await control('settings', { replySeconds: false });
  client.ref.listen(unreadChatCountProvider, () => {});
  await client.ref.future(chatRoomsProvider);
});
// Fake timers, spies and the stubbed document would otherwise leak into the next test. The result
// of close is returned so that the runner can wait for it.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  return client.close();
});

function control(path: string, body: object) {
  // Only the chat and balance paths concern one account. For the others the email is undefined,
  // and JSON.stringify leaves the key out.
  const email = path.startsWith('chat/') || path === 'balance' ? 'member@example.com' : undefined;
  return fetch(`${client.url}/_control/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email, ...body }),
  });
}

/**
 * Subscribes to the room's messages, which starts loading them, and returns without waiting. A
 * test can therefore act before the first page is there, or wait with reaches. The name must
 * belong to a room in the loaded list.
 */
function open(name: string) {
  const { ref } = client;
  const { roomId } = ref.read(chatRoomsProvider).value!.find((room) => room.avatarName === name)!;
  const provider = chatMessagesProvider(roomId);
  ref.listen(provider, () => {});
  return {
    roomId,
    messages: ref.notifier(provider),
    texts: () => ref.read(provider).items.map(({ text }) => text),
    reaches: (kind: string) => expect.poll(() => ref.read(provider).fetchStatus.kind).toBe(kind),
  };
}

/**
 * The text doubles as the id, so two replies with the same text count as one message. A negative
 * offset dates the reply in the past.
 */
function reply(text: string, secondsFromNow: number): ChatMessage {
  const createdAt = new Date(Date.now() + secondsFromNow * 1000);
  return { contentId: text, chatId: text, text, createdAt, isMe: false };
}

test('messages are listed once and by time, in whatever order they arrive', async () => {
  const { messages, texts, reaches } = open('Mio');
  // Handed in before the first page has loaded; the page must be merged with it and not replace
  // it.
  messages.receiveMessage(reply('before the first page', -60));
  await reaches('data');

  const sending = messages.sendChatMessage('sent');
  messages.receiveMessage(reply('before the answer', 60));
  await sending;

  // The failed page must not be skipped: the next fetchNextPage has to ask for it again, or the
  // total below would be too small.
  client.answer('/chat/list/', 500);
  await messages.fetchNextPage();
  messages.receiveMessage(reply('after a failure', 30));
  // The sent message has shifted the pages by one, so this one repeats a message.
  const paging = messages.fetchNextPage();
  // Has the same id as the reply received during the send, but a later time. It arrives while a
  // page is in flight and must not become a second entry.
  messages.receiveMessage(reply('before the answer', 90));
  await paging;
  await messages.fetchNextPage();
  await messages.fetchNextPage();

  await reaches('lastData');
  messages.receiveMessage({ ...reply('before the answer', 90), text: 'with another text' });
  // The four texts below plus 120 messages of history. Those come in pages of 50: first 50, then
  // 49 new ones and a repeat, then 21.
  expect(texts()).toHaveLength(124);
  expect(texts().slice(0, 4)).toEqual([
    'with another text',
    'after a failure',
    'sent',
    'before the first page',
  ]);
});

test('catching up leaves no gap, even after more than a page of messages', async () => {
  const { messages, texts, reaches } = open('Luna');
  await reaches('data');
  const before = texts();
  // With 50 messages to a page, 60 missed ones can't be fetched in one request.
  const missed = Array.from({ length: 60 }, (_, index) => `missed ${index}`);
  // Each message is awaited before the next, so their order on the server is certain.
  for (const text of missed) await control('chat/say', { character: 'Luna', text });

  // The first catchUp runs into this failure. The second must still begin where the list ended
  // before, not at the failed attempt.
  client.answer('/chat/list/', 500);
  await messages.catchUp();
  await messages.catchUp();
  expect(texts()).toEqual([...missed.toReversed(), ...before]);
});

test('a reply that came while the first page was in flight is found', async () => {
  const { ref } = client;
  const repository = ref.read(chatRoomRepositoryProvider);
  const { roomId, messages } = open('Elowen');
  await messages.sendChatMessage('Hello?');
  // Taken before the character answers, so this copy of the room has the question but not the
  // reply.
  const beforeReply = await repository.getChatRoom(roomId);
  await control('chat/say', { character: 'Elowen', text: 'Here' });

  // Hands out the old copy for one call only, as if the reply had come just after the server put
  // its answer together. The reopened room starts from it, and lookForAwaitedReply has to fetch
  // what is lacking.
  vi.spyOn(ChatRoomRepository.prototype, 'getChatRoom').mockResolvedValueOnce(beforeReply);
  ref.invalidate(chatMessagesProvider(roomId));
  const again = open('Elowen');
  await again.messages.lookForAwaitedReply();
  expect(again.texts()).toEqual(['Here', 'Hello?']);
});

test('a device that wakes up hears each reply once, by its old connection or the new one', () => {
  // A minimal document with just events and a visibility. It is stubbed before listening starts,
  // so that the event dispatched below reaches the channel's connection handling.
  const device = Object.assign(new EventTarget(), { visibilityState: 'visible' });
  vi.stubGlobal('document', device);
  const connections: WebSocketHandlers[] = [];
  // Keeps the handlers of each connection, which lets the test speak as the server on both the old
  // and the new one.
  vi.mocked(openWebSocket).mockImplementation((_, handlers) => {
    connections.push(handlers);
    return { isOpen: true, close() {} };
  });
  const heard: string[] = [];
  const leave = listenToChatChannel(client.ref, chatWebsocketPassProvider, {
    onFrame: ({ reply }) => heard.push(`${reply.chatId}: ${reply.text}`),
    onGap() {},
    onStart() {},
  });
  device.dispatchEvent(new Event('visibilitychange'));
  const [old, young] = connections;
  // Frames are compared as whole texts. The second "by both" is identical to the first and is
  // dropped, while the last frame repeats id 3 with other words and must be heard.
  for (const [connection, chat_id, message] of [
    [old, '1', 'by both'],
    [young, '1', 'by both'],
    [old, '2', 'by the old one'],
    [young, '3', 'by the new one'],
    [young, '3', 'with another text'],
  ] as const) {
    const frame = { room: 'mio', chat_id, message, created_at: '2040-01-01T12:00:00Z' };
    connection!.onMessage(JSON.stringify(frame));
  }
  expect(heard).toEqual([
    '1: by both',
    '2: by the old one',
    '3: by the new one',
    '3: with another text',
  ]);
  leave();
});

test('a message in flight appears in a room that was closed and reopened', async () => {
  const first = open('Elowen');
  await first.reaches('lastData');
  // Replaced as soon as the promise below is constructed, since its executor runs synchronously.
  let letThrough = () => {};
  const slowNetwork = new Promise<void>((done) => {
    letThrough = done;
  });
  // The original method has to be fetched before the spy takes its place on the prototype. It has
  // lost its object by then, so apply supplies the repository again.
  const send = ChatRepository.prototype.sendChatMessage;
  vi.spyOn(ChatRepository.prototype, 'sendChatMessage').mockImplementationOnce((...sent) =>
    slowNetwork.then(() => send.apply(client.ref.read(chatRepositoryProvider), sent)),
  );
  const sending = first.messages.sendChatMessage('Hello?');
  client.ref.invalidate(chatMessagesProvider(first.roomId));
  const second = open('Elowen');
  await second.reaches('lastData');
  // The message reaches the server only now, after the reopened room has loaded an empty history.
  // It can therefore get into the second list only through the send that the first one began.
  letThrough();
  await sending;
  expect(second.texts()).toEqual(['Hello?']);
});

test('the list requested last wins, and the open room counts as read in it', async () => {
  const { ref } = client;
  const stale = await ref.read(chatRoomRepositoryProvider).getChatRooms();
  expect(ref.read(unreadChatCountProvider)).toBe(3);
  // The server goes on counting Luna's two messages as unread, yet the count must drop from 3 to 1
  // because her room is open.
  client.answer('/chat/alreadyread/', 500);
  await open('Luna').reaches('data');
  expect(ref.read(unreadChatCountProvider)).toBe(1);

  let answerLate = () => {};
  vi.spyOn(ChatRoomRepository.prototype, 'getChatRooms').mockReturnValueOnce(
    new Promise((done) => {
      answerLate = () => done(stale);
    }),
  );
  // This reload is requested first but answered last, with the list from the start of the test.
  const slow = ref.notifier(chatRoomsProvider).reload();
  await control('chat/say', { character: 'Mio' });
  await ref.notifier(chatRoomsProvider).reload();
  answerLate();
  await slow;
  // The server now counts 4 unread, including Mio's new message, and Luna's 2 are left out. The
  // stale list would have given 1.
  expect(ref.read(unreadChatCountProvider)).toBe(2);
});

test('a correction is shown if its status is a success, whatever the body', async () => {
  const { roomId, messages, texts, reaches } = open('Mio');
  await reaches('data');
  const { items } = client.ref.read(chatMessagesProvider(roomId));
  const { chatId } = items.find(({ isMe }) => !isMe)!;
  // The body isn't JSON, but status 200 is enough. The 202 below has a readable body and still
  // counts as not taken.
  client.answer(`/chat/chat/${chatId}/`, 200, 'Thank you');
  expect(await messages.feedbackToMessage(chatId, 'Taught')).toBe(true);
  client.answer(`/chat/chat/${chatId}/`, 202, '{}');
  expect(await messages.feedbackToMessage(chatId, 'Not taken')).toBe(false);
  expect(texts()).toContain('Taught');
});

test('a message that is refused before the room has loaded is not taken for an older one', async () => {
  const rooms = client.ref.read(chatRoomsProvider).value!;
  const { roomId } = rooms.find(({ avatarName }) => avatarName === 'Mio')!;
  const older = await client.ref.read(chatRepositoryProvider).getChatMessages(1, roomId);
  // The words of an older message of the person's own are sent again, so a search of the history
  // by text alone would wrongly report success.
  const { text } = valueOrThrow(older).find(({ isMe }) => isMe)!;
  // Must be prepared before open, which starts the request for the room.
  client.answer(`/chat/chatroom/${roomId}`, 500);
  const { messages, reaches } = open('Mio');
  await reaches('error');
  client.answer('/chat/post/accept/', 500);
  expect(await messages.sendChatMessage(text)).toMatchObject({ ok: false });
});

test('a message in doubt appears once it is found, and the same words are sent again', async () => {
  const { messages, texts, reaches } = open('Elowen');
  await reaches('lastData');
  // The server stores the message but its answer never arrives, and the next request for the list
  // fails too. At first nothing shows whether the message was sent.
  client.loseAnswer('/chat/post/accept/');
  client.answer('/chat/list/', 500);
  expect(await messages.sendChatMessage('Yes')).toMatchObject({ ok: false });
  // Waits for a later search to find the message. It must also be counted, although the send
  // itself reported a failure.
  await expect.poll(texts, { timeout: 5000 }).toEqual(['Yes']);
  expect(client.ref.read(chatTodayCountProvider)).toBe(1);
  // The message found before must not be mistaken for this one: the same words are a new message.
  await messages.sendChatMessage('Yes');
  expect(texts()).toEqual(['Yes', 'Yes']);
});

test('the button is enabled again after three minutes without a reply', async () => {
  const { roomId, messages, reaches } = open('Elowen');
  await reaches('lastData');
  await messages.sendChatMessage('Hello?');
  // Faked only after the network requests are done, but before the status is first read, so that
  // its timer runs on the fake clock.
  vi.useFakeTimers();
  const statuses = [client.ref.read(sendChatButtonStatusProvider(roomId))];
  client.ref.listen(sendChatButtonStatusProvider(roomId), (status) => statuses.push(status));
  // One second more than the 180 seconds of replyPatience.
  await vi.advanceTimersByTimeAsync(181_000);
  expect(statuses).toEqual(['disabled', 'enabled']);
});

test('a send is refused for a block and at the limit, which a refill or 20:00 UTC lifts', async () => {
  const { ref } = client;
  const send = async (name: string) => {
    const sent = await open(name).messages.sendChatMessage('Hello');
    return sent.ok ? 'sent' : sent.error.code;
  };
  expect(await send('Warden')).toBe('blockedUser');
  // Refusals other than the block and the limit get no code of their own.
  expect([await send('Altair'), await send('Hotaru')]).toEqual(['unknown', 'unknown']);

  await control('time', { now: '2040-01-01T19:00:00Z' });
  await client.signIn('member@example.com');
  // One message below the limit of 150, so the first send succeeds and the second is refused.
  await control('chat/count', { count: 149 });
  expect([await send('Mio'), await send('Mio')]).toEqual(['sent', 'limitExceeded']);
  const refill = () => ref.notifier(chatTodayCountProvider).refillChatCount();
  await control('balance', { exp: 5, super: 0 });
  expect(await refill()).toBe(false);
  await control('balance', { exp: 5, super: 10 });
  expect(await refill()).toBe(true);
  // The paid refill leaves 130 of the 150 counted, not 0.
  expect(ref.read(calculateRemainingMessageProvider)).toBe(20);

  // At the limit again, and the app is told so before the clock passes 20:00 UTC.
  await control('chat/count', { count: 150 });
  await ref.notifier(chatRoomsProvider).reload();
  await control('time', { now: '2040-01-01T20:00:01Z' });
  await control('balance', { exp: 15 });
  expect(await refill()).toBe(true);
  // Both requests come from the refills before 20:00, the refused one and the paid one. The third
  // refill found a count below the limit and returned true without asking for payment.
  expect(client.requests('/chat/user_chat_counts/refill_chat_count/')).toHaveLength(2);
  await ref.notifier(chatRoomsProvider).reload();
  expect(ref.read(calculateRemainingMessageProvider)).toBe(150);
});

test('the room of a renamed character bears the new name', async () => {
  const { ref } = client;
  ref.listen(charactersProvider, () => {});
  await ref.notifier(charactersProvider).refreshCharacterList();
  const { characters } = ref.read(charactersProvider);
  const { characterId } = characters.find(({ avatarName }) => avatarName === 'Mio')!;
  ref.listen(characterDetailsProvider(characterId), () => {});
  await ref.notifier(characterDetailsProvider(characterId)).rename('Miorine');
  // The room list isn't reloaded by the test, so the new name has to reach it as a consequence of
  // the rename.
  const names = () => ref.read(chatRoomsProvider).value!.map(({ avatarName }) => avatarName);
  await expect.poll(names).toContain('Miorine');
});

// Takes the first character that has no room yet and enters the chat as a page would. Afterwards
// exactly that character must be gone from the startable ones, with the others in the same order.
test('a character whose room was just created is among the rooms, and can no longer start one', async () => {
  const { ref, context, opened } = client;
  ref.listen(chatStartableMyCharactersProvider, () => {});
  const startable = async () =>
    (await ref.future(chatStartableMyCharactersProvider)).map(({ characterId }) => characterId);
  const [characterId, ...others] = await startable();
  const detail = valueOrThrow(
    await ref.read(characterRepositoryProvider).getCharacterDetail(characterId!),
  );
  const where = 'characterCardPage';
  await enterChatRoom(context, ref, { detail, fromWhere: where, where });
  expect(opened).toMatchObject([{ name: 'ChatRoomRoute' }]);
  expect(await startable()).toEqual(others);
  const rooms = () => ref.read(chatRoomsProvider).value!.map(({ avatarName }) => avatarName);
  // Polled, because the room list may be renewed after enterChatRoom has finished.
  await expect.poll(rooms).toContain(detail.avatarName);
});
