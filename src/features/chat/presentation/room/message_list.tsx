import { useLayoutEffect, useRef } from 'react';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { PagedAsyncValue } from '@/shared/model/paged_async_value';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { useScrollView } from '@/shared/presentation/lists/scroll_area';
import { useProviderRef, useWatch } from '@/state/react';
import { beginsDay, formattedDate } from '../../domain/chat_days';
import type { ChatMessage } from '../../domain/chat_message';
import { chatMessagesProvider, chatRoomDetailProvider } from '../../state/chat_messages_state';
import { CharacterMessageListItem, MyChatMessageListItem, PendingReply } from './message_rows';
import styles from './message_rows.module.css';

const estimatedHeight = 64;

interface Props {
  readonly roomId: string;
  /** Whether anything was sent since the room was opened: only then is a reply awaited. */
  readonly hasSent: boolean;
  readonly correctedId: string | undefined;
  /** Undefined in a closed room. */
  readonly onCorrect: ((reply: ChatMessage) => void) | undefined;
}

/** A room's messages from the bottom up, grouped by day. */
export function MessageList({ roomId, hasSent, correctedId, onCorrect }: Props) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const provider = chatMessagesProvider(roomId);
  const messages = useWatch(provider);
  const detail = useWatch(chatRoomDetailProvider(roomId));
  const { items, fetchStatus } = messages;
  useReadingPlace(items);

  const fetchMore = () => {
    const notifier = ref.notifier(provider);
    return fetchStatus.kind === 'error' ? notifier.refresh() : notifier.fetchNextPage();
  };
  const renderMessage = (message: ChatMessage, index: number) => (
    <>
      {beginsDay(items, index) && (
        <h2 className={styles.day}>{formattedDate(message.createdAt, new Date(), l10n)}</h2>
      )}
      {message.isMe ? (
        <MyChatMessageListItem message={message} />
      ) : (
        <CharacterMessageListItem
          message={message}
          detail={detail}
          isBeingEdited={message.chatId === correctedId}
          onEdit={onCorrect && (() => onCorrect(message))}
        />
      )}
    </>
  );
  return (
    <>
      <div className={styles.end}>
        {hasSent && items[0]?.isMe && <PendingReply icon={detail.roomIcon} />}
      </div>
      <PagedList
        value={withFirstPageAsLaterOne(messages)}
        onFetchNextPage={fetchMore}
        estimatedHeight={estimatedHeight}
        renderItem={renderMessage}
      />
    </>
  );
}

/**
 * Messages can arrive before the first page, and this list has no pull to refresh: a failed or
 * pending first page is shown like a later one.
 */
function withFirstPageAsLaterOne(
  value: PagedAsyncValue<ChatMessage>,
): PagedAsyncValue<ChatMessage> {
  const { fetchStatus: status, items } = value;
  if (status.kind === 'error') return { ...value, fetchStatus: { ...status, kind: 'pagingError' } };
  const hasEarlyOnes = status.kind === 'loading' && items.length > 0;
  return hasEarlyOnes ? { ...value, fetchStatus: { kind: 'paging' } } : value;
}

/** Keeps the scroll position of somebody who reads older messages when new ones arrive. */
function useReadingPlace(messages: readonly ChatMessage[]): void {
  const view = useScrollView();
  const newestId = useRef<string>(undefined);
  useLayoutEffect(() => {
    const added = messages.findIndex(({ chatId }) => chatId === newestId.current);
    newestId.current = messages[0]?.chatId;
    // Based on the estimated height; the list itself corrects the difference.
    if (added > 0 && view.offset() > 2 * estimatedHeight) {
      view.scrollTo(view.offset() + added * estimatedHeight);
    }
  }, [messages, view]);
}
