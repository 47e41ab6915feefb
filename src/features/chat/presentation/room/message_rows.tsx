/*
 * Draws the rows of a chat room: the character's reply, one's own message and the placeholder for
 * an awaited reply. A reply is interactive: its picture opens the character's card, its bubble
 * opens the pop-up with actions, and a pencil beside it starts a correction. One's own messages
 * are plain text with a time.
 */
import { PencilSimpleLineIcon } from '@phosphor-icons/react/dist/csr/PencilSimpleLine';
import type { MouseEvent } from 'react';
import { useRef } from 'react';
import { useBuildContext } from '@/router';
import { CharacterCardRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { s } from '@/shared/themes/scale';
import { formatDate } from '@/shared/utils/dates';
import type { ChatMessage } from '../../domain/chat_message';
import type { ChatRoomDetail } from '../../domain/chat_room';
import { showMessagePopUp } from './message_pop_up';
import styles from './message_rows.module.css';

interface ReplyProps {
  readonly message: ChatMessage;
  readonly detail: ChatRoomDetail;
  readonly isBeingEdited: boolean;
  /** Undefined if the reply can't be corrected. */
  readonly onEdit: (() => void) | undefined;
}

/**
 * The pencil and the pop-up's edit action share `onEdit`, so both disappear together when it is
 * undefined. The picture sent with the message comes before the room's icon.
 */
export function CharacterMessageListItem({ message, detail, isBeingEdited, onEdit }: ReplyProps) {
  const context = useBuildContext();
  const l10n = useL10n();
  const bubble = useRef<HTMLButtonElement>(null);
  const { characterId, isMe, roomIcon } = detail;
  const openCard = () =>
    context.push(CharacterCardRoute({ characterId, isMe, fromWhere: 'chatroom' }));

  // The assertion holds because this runs from events of the bubble itself, which is mounted by
  // then.
  const showPopup = () =>
    showMessagePopUp(context, { bubble: bubble.current!, text: message.text, onEdit });
  const longPress = useLongPress(showPopup);
  // Replaces the handler from the `longPress` spread, so it has to call that one itself. If the
  // hook has already prevented the default, nothing more happens; otherwise, the browser's menu is
  // suppressed and the pop-up opens in its place.
  const onContextMenu = (event: MouseEvent) => {
    longPress.onContextMenu(event);
    if (event.defaultPrevented) return;
    event.preventDefault();
    showPopup();
  };
  return (
    <div className={isBeingEdited ? styles.edited : styles.reply}>
      <button type="button" className={styles.icon} aria-label={l10n.character} onClick={openCard}>
        <AppRoundImage url={message.avatarImageUrl ?? roomIcon} size={s(24)} />
      </button>
      <button
        ref={bubble}
        type="button"
        className={styles.replyBubble}
        aria-haspopup="dialog"
        {...longPress}
        onContextMenu={onContextMenu}
        // Keyboards and screen readers can't press and hold: their clicks have a `detail` of 0.
        onClick={(event) => event.detail === 0 && showPopup()}
      >
        {message.text}
      </button>
      <div className={styles.beside}>
        {onEdit && (
          <button
            type="button"
            className={styles.edit}
            aria-label={l10n.editMessage}
            onClick={onEdit}
          >
            <PencilSimpleLineIcon weight="bold" />
          </button>
        )}
        <Time of={message} />
      </div>
    </div>
  );
}

export function MyChatMessageListItem({ message }: { readonly message: ChatMessage }) {
  return (
    <div className={styles.own}>
      <Time of={message} />
      <p className={styles.ownBubble}>{message.text}</p>
    </div>
  );
}

/**
 * `MessageList` shows it while the newest message is one's own and something was sent during this
 * visit. The status role with its label tells screen readers what the three dots mean.
 */
export function PendingReply({ icon }: { readonly icon: string }) {
  const l10n = useL10n();
  return (
    <div className={styles.reply} role="status" aria-label={l10n.waitReply}>
      <span className={styles.icon}>
        <AppRoundImage url={icon} size={s(24)} />
      </span>
      <p className={styles.replyBubble}>...</p>
    </div>
  );
}

/**
 * The attribute holds the exact moment in UTC, the visible text just hours and minutes.
 * `createdAt` must be a valid date, as `toISOString` throws on an invalid one.
 */
function Time({ of: { createdAt } }: { readonly of: ChatMessage }) {
  return (
    <time className={styles.time} dateTime={createdAt.toISOString()}>
      {formatDate(createdAt, 'HH:mm')}
    </time>
  );
}
