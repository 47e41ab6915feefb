/*
 * Provides the characters with whom a chat can be started. One's own come in a single request;
 * those of others come in batches, from two lists that share one notifier class. Each batch brings
 * an `acquiredTime`, which is stored as the next cursor and sent with the request for the
 * following page.
 */
import { type Result, success, valueOrThrow } from '@/shared/domain/result';
import { PagedAsyncStateNotifier } from '@/shared/model/paged_async_state_notifier';
import type { PageWithList } from '@/shared/model/paged_async_value';
import { asyncProvider, notifierProvider } from '@/state';
import { characterRepositoryProvider, type OthersList } from '../data/character_repository';
import type { ChatStartableCharacter } from '../domain/chat_startable_character';

/** The person's own characters with which they have no chat room yet. */
export const chatStartableMyCharactersProvider = asyncProvider(
  async (ref) =>
    valueOrThrow(await ref.watch(characterRepositoryProvider).getChatStartableMyCharacters()),
  { name: 'chatStartableMyCharactersProvider' },
);

/** Other people's characters, batch by batch until the first empty one. */
class ChatStartableCharactersStateNotifier extends PagedAsyncStateNotifier<ChatStartableCharacter> {
  constructor(private readonly list: OthersList) {
    super();
  }

  protected override async fetch(
    page: number,
  ): Promise<Result<PageWithList<ChatStartableCharacter>>> {
    // Page 1 goes without a cursor, so that loading anew starts at the beginning. Each later page
    // needs the cursor of the one before it and can't be fetched out of turn.
    const cursor = page === 1 ? undefined : this.state.nextCursorValue;
    const repository = this.ref.read(characterRepositoryProvider);
    const batch = await repository.getChatStartableCharacters(this.list, cursor);
    if (!batch.ok) return batch;
    const { characters, acquiredTime } = batch.value;
    // A short batch doesn't end the list: after 20, 20 and 5 characters one more request follows,
    // and its 0 characters end it.
    return success({
      items: characters,
      nextCursorValue: acquiredTime,
      hasNextPage: characters.length > 0,
    });
  }
}

export const chatStartableFollowingCharactersProvider = notifierProvider(
  () => new ChatStartableCharactersStateNotifier('following'),
  { name: 'chatStartableFollowingCharactersProvider' },
);

export const chatStartableLatestCharactersProvider = notifierProvider(
  () => new ChatStartableCharactersStateNotifier('latest'),
  { name: 'chatStartableLatestCharactersProvider' },
);
