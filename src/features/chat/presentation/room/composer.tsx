/*
 * Provides the text field of a chat room, which either writes a new message or corrects a reply.
 * Two hooks each produce the field's value, limits, hint and button, and the correction wins while
 * there is one. A message's text lives in the draft provider and survives a correction untouched,
 * whereas a correction's text is local state tied to the selected reply.
 */
import { CheckCircleIcon } from '@phosphor-icons/react/dist/csr/CheckCircle';
import { HourglassMediumIcon } from '@phosphor-icons/react/dist/csr/HourglassMedium';
import { PaperPlaneTiltIcon } from '@phosphor-icons/react/dist/csr/PaperPlaneTilt';
import { useEffect, useRef, useState } from 'react';
import { useBuildContext, useForm } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { whenMade } from '@/shared/network/make_once';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { moveCursorToEnd } from '@/shared/utils/text_field';
import { useProviderRef, useWatch } from '@/state/react';
import type { ChatMessage } from '../../domain/chat_message';
import { calculateRemainingMessageProvider } from '../../state/chat_count_today';
import { chatDraftProvider } from '../../state/chat_draft';
import { sendChatButtonStatusProvider } from '../../state/send_chat_button_status';
import styles from './composer.module.css';
import { correctReply, sendMessage, tellDailyLimit } from './room_actions';

/** The reply being corrected. The field starts with its text. */
export interface Correction {
  readonly reply: ChatMessage;
}

interface Props {
  readonly roomId: string;
  readonly correction: Correction | undefined;
  readonly onSent: () => void;
  readonly onCorrected: (chatId: string) => void;
}

/** One field for both messages and corrections, so that the keyboard stays open between them. */
export function Composer({ roomId, correction, onSent, onCorrected }: Props) {
  const field = useRef<HTMLInputElement | HTMLTextAreaElement>(null);
  const messageMode = useMessageMode(roomId, onSent);
  // Runs after the server's answer, when the field may have changed. With the reply "Hi" corrected
  // to "Hello", the correction ends if the field shows "Hello", or "Hi" after another tap on the
  // pencil. If it shows "Hello you", the correction stays open.
  const endCorrection = ({ reply }: Correction, text: string) => {
    const shown = field.current?.value;
    // Words that were typed since are still to be sent. Another tap on the pencil types none.
    if (shown === text || shown === reply.text) onCorrected(reply.chatId);
  };
  const correctionMode = useCorrectionMode(roomId, correction, endCorrection);
  // Both hooks run on every render, as React requires, and `??` merely picks a result. The button
  // is split off because the remaining properties are spread onto the field.
  const { button, ...mode } = correctionMode ?? messageMode;
  // A message that isn't sent yet outlives the room's page.
  useForm(correctionMode?.value, correction?.reply.text);
  // Depends on the object, not on the reply's id, so selecting the same reply again also brings
  // back the focus. Effects run after the render, when the field already holds the reply's text,
  // so the cursor lands behind it.
  useEffect(() => {
    if (correction === undefined || field.current === null) return;
    field.current.focus();
    moveCursorToEnd(field.current);
  }, [correction]);
  return (
    <div className={styles.composer}>
      <AppTextFormField
        ref={field}
        {...mode}
        maxLines={8}
        counterText=""
        suffixIcon={
          // biome-ignore lint/a11y/noStaticElementInteractions: it only leaves the focus in the field
          <div className={styles.button} onMouseDown={(event) => event.preventDefault()}>
            {button}
          </div>
        }
      />
    </div>
  );
}

function useMessageMode(roomId: string, onSent: () => void) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const status = useWatch(sendChatButtonStatusProvider(roomId));
  const remaining = useWatch(calculateRemainingMessageProvider);
  const drafts = chatDraftProvider(roomId);
  const { text } = useWatch(drafts);

  // Blank text is ignored here, so the button needs no extra state for it. What gets sent is the
  // draft handed to the callback, not the `text` of this render.
  const send = async () => {
    if (text.trim() === '') return;
    const sent = await ref
      .notifier(drafts)
      .send((draft) => sendMessage(context, ref, roomId, draft.text));
    whenMade(sent, onSent);
  };
  // One entry for each button status. Undefined leaves the button without a handler while a reply
  // is awaited, and at the daily limit a press explains the limit instead of sending.
  const actions = {
    enabled: send,
    disabled: undefined,
    disabledAtDailyLimit: () => tellDailyLimit(context, ref),
  };
  // The daily limit doesn't count as waiting: the plane and the remaining number stay visible. The
  // field can be typed in either way, as just the button depends on the status.
  const isWaiting = status === 'disabled';
  const Icon = isWaiting ? HourglassMediumIcon : PaperPlaneTiltIcon;
  return {
    value: text,
    onChanged: (typed: string) => ref.notifier(drafts).change({ text: typed }),
    maxLength: 300,
    hintText: isWaiting ? l10n.waitReply : l10n.remainingMessagesToday(remaining),
    button: (
      <AppIconButton icon={<Icon weight="fill" />} label={l10n.send} onPressed={actions[status]} />
    ),
  };
}

function useCorrectionMode(
  roomId: string,
  correction: Correction | undefined,
  onCorrected: (correction: Correction, text: string) => void,
) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  // Kept together with the correction it belongs to, so no reset is needed. After typing "Hello"
  // for one reply and selecting another, `of` no longer matches and the field shows the text of
  // the new reply.
  const [typed, setTyped] = useState<{ readonly of: Correction; readonly text: string }>();
  // Has to stay below the hooks, whose number and order must not change between renders.
  if (correction === undefined) return undefined;

  const { chatId } = correction.reply;
  const text = typed?.of === correction ? typed.text : correction.reply.text;
  // If the correction doesn't succeed, the field keeps the typed text for another try. On success,
  // the text that was submitted is passed on, to be compared with what the field shows by then.
  const submit = async () => {
    if (await correctReply(context, ref, roomId, { chatId, text })) onCorrected(correction, text);
  };
  // The key gives each reply a button of its own, so state inside the button can't carry over from
  // one reply to the next.
  return {
    value: text,
    onChanged: (text: string) => setTyped({ of: correction, text }),
    maxLength: 500,
    hintText: l10n.editCharacterMessage,
    button: (
      <AppIconButton
        key={chatId}
        icon={<CheckCircleIcon weight="fill" />}
        label={l10n.done}
        onPressed={submit}
      />
    ),
  };
}
