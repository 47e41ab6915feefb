import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import {
  type PagedAsyncValue,
  type PageWithList,
  plainPage,
} from '@/shared/model/paged_async_value';
import { makeOnce, whenMade } from '@/shared/network/make_once';
import { orReadAgain } from '@/shared/network/or_read_again';
import { family, notifierProvider, type Ref, stateProvider } from '@/state';
import { chatRepositoryProvider, type SentMessage } from '../data/chat_repository';
import { chatRoomRepositoryProvider } from '../data/chat_room_repository';
import { type ChatMessage, newestFirst } from '../domain/chat_message';
import { emptyChatRoomDetail } from '../domain/chat_room';
import { chatTodayCountProvider } from './chat_count_today';
import { chatRoomsProvider, openRoomIdsProvider } from './chat_rooms_state';

/** A room by its id; an empty one until its first page of messages is loaded. */
export const chatRoomDetailProvider = family((_roomId: string) =>
  stateProvider(() => emptyChatRoomDetail, { name: 'chatRoomDetailProvider' }),
);

/** Pages, frames and answers to sends arrive out of order, so messages are sorted by their time. */
class ChatMessagesStateNotifier extends PagedAsyncStateNotifier<ChatMessage> {
  #firstPage: Promise<Result<readonly ChatMessage[]>> | undefined;

  constructor(private readonly roomId: string) {
    super();
  }

  override build(): PagedAsyncValue<ChatMessage> {
    const open = this.ref.read(openRoomIdsProvider);
    open.add(this.roomId);
    this.ref.onDispose(() => open.delete(this.roomId));
    return super.build();
  }

  receiveMessage(reply: ChatMessage): void {
    this.updateItem(reply.chatId, () => reply);
    this.putLast(reply);
    void this.#repository.markAsRead(this.roomId);
  }

  async sendChatMessage(text: string): Promise<Result<SentMessage>> {
    const sent = await makeOnce<SentMessage, ReadonlySet<string>>(this.ref, {
      key: `chat ${this.roomId} ${text}`,
      before: () => this.#knownIds(),
      send: () => this.#repository.sendChatMessage(text, this.roomId),
      find: (known) => this.#findSent(text, known),
    });
    whenMade(sent, ({ message, sentToday }) => {
      this.#shown?.putLast(message);
      this.ref.notifier(chatTodayCountProvider).set(sentToday);
    });
    return sent;
  }

  async #knownIds(): Promise<ReadonlySet<string>> {
    const { fetchStatus, items } = this.state;
    const isLoaded = fetchStatus.kind !== 'loading' && fetchStatus.kind !== 'error';
    const known = isLoaded
      ? items
      : valueOrThrow(await this.#repository.getChatMessages(1, this.roomId));
    return new Set(known.map(({ chatId }) => chatId));
  }

  /** Looks for a sent message in the room's history, in case only the answer was lost. */
  async #findSent(
    text: string,
    known: ReadonlySet<string>,
  ): Promise<Result<SentMessage> | undefined> {
    const messages = valueOrThrow(await this.#repository.getChatMessages(1, this.roomId));
    const message = messages.find((one) => one.isMe && one.text === text && !known.has(one.chatId));
    if (message === undefined) return undefined;
    // Brings the day's count, which the lost answer had.
    await this.ref.notifier(chatRoomsProvider).reload();
    return success({
      message,
      sentToday: this.ref.read(chatTodayCountProvider),
      mission: undefined,
    });
  }

  /** Updates the text once the service has accepted the correction, and returns whether it has. */
  async feedbackToMessage(chatId: string, text: string): Promise<boolean> {
    const repository = this.#repository;
    const { ok } = await orReadAgain(repository.feedbackToMessage(chatId, text), async () => {
      const messages = await repository.getChatMessages(1, this.roomId);
      const isCorrected = (one: ChatMessage) => one.chatId === chatId && one.text === text;
      return messages.ok && messages.value.some(isCorrected) ? success(undefined) : undefined;
    });
    if (ok) this.#shown?.updateItem(chatId, (message) => ({ ...message, text }));
    return ok;
  }

  /** Finds a reply that came after the first page was read and before the connection was open. */
  async lookForAwaitedReply(): Promise<void> {
    const page = await this.#firstPage;
    if (!page?.ok) return;
    const [newest] = newestFirst([...this.state.items, ...page.value]);
    if (newest?.isMe) await this.catchUp();
  }

  /** Fetches the messages missed without a connection: page by page, back to a known one. */
  async catchUp(): Promise<void> {
    if (this.state.fetchStatus.kind === 'error') return this.refresh();
    const known = new Set(this.state.items.map(({ chatId }) => chatId));
    const missed: ChatMessage[] = [];
    for (let page = 1; ; page++) {
      const messages = await this.#messagesOf(page);
      // Adding only some of them would leave a gap that the next attempt can't detect.
      if (!messages.ok) return;
      missed.push(...messages.value);
      const isJoined = known.size === 0 || messages.value.some(({ chatId }) => known.has(chatId));
      if (isJoined || messages.value.length === 0) break;
    }
    this.putLast(...missed);
  }

  protected override inOrder(messages: readonly ChatMessage[]): readonly ChatMessage[] {
    return newestFirst(messages);
  }

  protected override async fetch(page: number): Promise<Result<PageWithList<ChatMessage>>> {
    return plainPage(await this.#messagesOf(page));
  }

  #messagesOf(page: number): Promise<Result<readonly ChatMessage[]>> {
    if (page > 1) return this.#repository.getChatMessages(page, this.roomId);
    this.#firstPage = this.#openRoom();
    return this.#firstPage;
  }

  async #openRoom(): Promise<Result<readonly ChatMessage[]>> {
    const { ref, roomId } = this;
    const room = await ref.read(chatRoomRepositoryProvider).getChatRoom(roomId);
    if (!room.ok) return room;
    // If the room was closed before the messages arrived, they are still unread.
    if (ref.read(openRoomIdsProvider).has(roomId)) {
      ref.notifier(chatRoomDetailProvider(roomId)).set(room.value.detail);
      void this.#repository.markAsRead(roomId);
      void ref.notifier(chatRoomsProvider).resetUnreadCount(roomId);
    }
    return success(room.value.chatList);
  }

  /** The open room's notifier: a new one if the room was reopened while a request was in flight. */
  get #shown(): ChatMessagesStateNotifier | undefined {
    const { ref, roomId } = this;
    const isOpen = ref.read(openRoomIdsProvider).has(roomId);
    return isOpen ? ref.notifier(chatMessagesProvider(roomId)) : undefined;
  }

  get #repository() {
    return this.ref.read(chatRepositoryProvider);
  }
}

/** The messages of an open room by its id, newest first. */
export const chatMessagesProvider = family((roomId: string) =>
  notifierProvider(() => new ChatMessagesStateNotifier(roomId), { name: 'chatMessagesProvider' }),
);

/** Deletes a room's messages. Throws if the service refuses. */
export async function deleteChatHistory(ref: Ref, roomId: string): Promise<void> {
  const rooms = ref.read(chatRoomRepositoryProvider);
  const deleted = await orReadAgain(rooms.deleteChatHistory(roomId), async () => {
    const room = await rooms.getChatRoom(roomId);
    return room.ok && room.value.chatList.length === 0 ? success(undefined) : undefined;
  });
  valueOrThrow(deleted);
  ref.invalidate(chatMessagesProvider(roomId));
  ref.invalidate(chatRoomsProvider);
}
