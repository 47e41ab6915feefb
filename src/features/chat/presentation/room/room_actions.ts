/*
 * Runs what a person does in a chat room: sending, correcting a reply, reaching the daily limit
 * and following the creator. The functions keep no state of their own. They pass the work to the
 * room's providers, wait for the outcome and turn a failure into a toast at the top. Sending and
 * correcting also return the outcome, so that the caller can act on it.
 */
import { truncateText } from '@/features/gen_common/prompt/domain/truncate_text';
import { onFollow } from '@/features/profile/presentation/on_follow';
import { showMissionClearDialog } from '@/features/quest/presentation/show_mission_clear_dialog';
import type { BuildContext } from '@/router';
import { type AppException, displayMessage } from '@/shared/domain/app_exception';
import type { Result } from '@/shared/domain/result';
import { whenMade } from '@/shared/network/make_once';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import type { SentMessage } from '../../data/chat_repository';
import type { ChatMessage } from '../../domain/chat_message';
import { chatMessagesProvider, chatRoomDetailProvider } from '../../state/chat_messages_state';
import { showChatRecoveryDialog } from '../dialogs/chat_recovery_dialog';

/** In UTF-16 code units: the field allows 300 characters, which can be more than 300 units. */
const longestMessage = 500;

export async function sendMessage(
  context: BuildContext,
  ref: Ref,
  roomId: string,
  draft: string,
): Promise<Result<SentMessage>> {
  // Trimming comes first, so that spaces around the draft don't use up the 500 units.
  const text = truncateText(draft.trim(), longestMessage);
  const sent = await ref.notifier(chatMessagesProvider(roomId)).sendChatMessage(text);
  if (!sent.ok) showError(context, ref, refusalText(context, sent.error));
  // `mission` can be undefined: a message found again in the history, after its answer was lost,
  // comes without one.
  whenMade(sent, ({ mission }) => {
    // The person may have left the room during the request. Then neither the event nor the dialog
    // follows, though the caller still gets the result.
    if (!context.mounted) return;
    ref.read(amplitudeServiceProvider).logEvent('sendMessage');
    void showMissionClearDialog(context, ref, mission, 300);
  });
  return sent;
}

/** Returns whether the correction was accepted. */
export async function correctReply(
  context: BuildContext,
  ref: Ref,
  roomId: string,
  { chatId, text }: Pick<ChatMessage, 'chatId' | 'text'>,
): Promise<boolean> {
  // The notifier changes the shown text after the service has accepted it, so a refusal leaves
  // nothing to undo here.
  const isTaken = await ref.notifier(chatMessagesProvider(roomId)).feedbackToMessage(chatId, text);
  if (!isTaken) showError(context, ref, context.l10n.messageNetworkError);
  return isTaken;
}

export function tellDailyLimit(context: BuildContext, ref: Ref): void {
  leaveTextField();
  showChatRecoveryDialog(context);
  ref.read(amplitudeServiceProvider).logEvent('showReachLimitDialog');
  showError(context, ref, context.l10n.dailyChatLimitReached);
}

/** Optimistic: the room opens at once, and closes again if the follow fails. */
export async function followCreator(
  context: BuildContext,
  ref: Ref,
  roomId: string,
): Promise<void> {
  const detail = chatRoomDetailProvider(roomId);
  // Copies the room and replaces one field, so that `isUse` and the other details survive.
  const setNeed = (isNeedToFollow: boolean) =>
    ref.notifier(detail).update((room) => ({ ...room, isNeedToFollow }));
  const username = ref.read(detail).authorUsername;
  const eventProperties = { Username: username, Where: 'chatroom' };
  setNeed(false);
  const follows = await onFollow(context, ref, {
    username,
    isFollow: false,
    isMe: false,
    eventProperties,
  });
  // True from `onFollow` leaves the need at false; false sets it back to true. After the room was
  // left, its detail isn't touched.
  if (context.mounted) setNeed(!follows);
}

/**
 * Only a `blockedUser` error shows the message that came with it. Codes without a case of their
 * own end as the network error.
 */
function refusalText(context: BuildContext, { code, message }: AppException): string {
  if (code === 'limitExceeded') return context.l10n.dailyChatLimitReached;
  if (code === 'blockedUser') return displayMessage(message, context);
  return context.l10n.messageNetworkError;
}

function showError(context: BuildContext, ref: Ref, text: string): void {
  showToast(context, ref, text, { type: 'error', position: 'top' });
}
