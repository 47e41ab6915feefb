/*
 * Edits the draft of a comment or reply and hands it to `sendComment`. Text, reply target and
 * picture are kept in `commentDraftProvider`; the controls write to it through `change`, and the
 * composer renders what it watches there. A tap on "Reply" in the list therefore reaches the
 * composer only as a new `replyTo`, which makes it focus the field. Focus entering the composer
 * raises the sheet, and leaving it lowers the sheet again.
 */
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { PaperPlaneTiltIcon } from '@phosphor-icons/react/dist/csr/PaperPlaneTilt';
import { XIcon } from '@phosphor-icons/react/dist/csr/X';
import { type FocusEvent, type MouseEvent, useLayoutEffect, useRef } from 'react';
import { showMyPostsBottomSheet } from '@/features/post/presentation/my_posts_bottom_sheet';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPartialTextField } from '@/shared/presentation/partial_text/app_partial_text_field';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { useSheetHeight } from '@/shared/presentation/sheets/show_app_content_bottom_sheet';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { type CommentDraft, commentDraftProvider } from '../../state/comment_draft';
import { MentionSuggestions } from '../mentions/mention_suggestions';
import styles from './comment_composer.module.css';
import { EmojiRow } from './emoji_row';
import { sendComment } from './send_comment';

interface Props {
  readonly pictureId: string;
  /** Whether a reply may carry one of the viewer's posts. */
  readonly offersPictures: boolean;
  /**
   * Receives the id of the new comment after it has been posted.
   */
  readonly onWritten: (commentId: number) => void;
}

/**
 * The field for comments and replies. A reply is cancelled when the focus leaves the composer, unless
 * another page or sheet has taken it.
 */
export function CommentComposer({ pictureId, offersPictures, onWritten }: Props) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const height = useSheetHeight();
  const field = useRef<HTMLTextAreaElement>(null);
  const { text, replyTo, picture } = useWatch(commentDraftProvider(pictureId));
  const change = (fields: Partial<CommentDraft>) =>
    ref.notifier(commentDraftProvider(pictureId)).change(fields);

  // A layout effect still runs within the tap on "Reply": a phone opens its keyboard only then.
  useLayoutEffect(() => {
    // "Reply" creates a new object on each tap, so choosing the same comment again also brings the
    // focus back. Clearing `replyTo` runs the effect too, but must not pull the focus into the
    // field.
    if (replyTo) field.current?.focus({ preventScroll: true });
  }, [replyTo]);

  // React's blur event bubbles, so this also runs when the focus moves between the composer's own
  // controls, for example from the field to the send button. Those moves are sorted out by
  // `contains`.
  const leave = ({ currentTarget, relatedTarget }: FocusEvent) => {
    // When the whole window loses the focus, the field remains the active element.
    const next = relatedTarget ?? document.activeElement;
    if (currentTarget.contains(next) || !context.isOnTop) return;
    // Without a `replyTo`, neither the button for choosing a picture nor a chosen picture is
    // rendered.
    change({ replyTo: undefined });
    height.lower();
  };
  // Offered only during a reply that has no picture yet. The focus has to be in the field before
  // the sheet opens, since the button that was tapped disappears once a picture is chosen.
  const pick = async () => {
    // A closing sheet returns the focus to the element that had it before.
    field.current?.focus();
    const post = await showMyPostsBottomSheet(context, l10n.replyWithPostedIllustration);
    // If the sheet yields no post, the draft stays as it is. Otherwise the last of the post's
    // addresses is used: ['a', 'b'] gives 'b', and an empty list gives ''.
    if (post) change({ picture: { pictureId: post.pictureId, url: post.s3.at(-1) ?? '' } });
  };
  // The click's `detail` is 1 for a single tap, 2 for the second of a quick pair and 0 when the
  // keyboard triggers the button. Accepting 0 and 1 keeps Enter working, while a double tap
  // doesn't send twice.
  const send = ({ detail: tapCount }: MouseEvent) => {
    if (tapCount <= 1) void sendComment(context, ref, pictureId, onWritten);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only tracks the focus
    <div className={styles.composer} onFocus={height.raise} onBlur={leave}>
      <MentionSuggestions field={field} text={text} side="above" className={styles.suggestions} />
      <div className={styles.input}>
        <EmojiRow field={field} />
        <div className={styles.line}>
          {offersPictures && replyTo && !picture && (
            <button
              type="button"
              className={styles.icon}
              aria-label={l10n.replyWithPostedIllustration}
              onClick={pick}
            >
              <ImageIcon />
            </button>
          )}
          <AppPartialTextField
            ref={field}
            highlightMentions
            value={text}
            onChanged={(typed) => change({ text: typed })}
            hintText={replyTo ? l10n.replyTo(replyTo.name) : l10n.inputText}
            maxLines={3}
            suffixIcon={
              <button type="button" className={styles.icon} aria-label={l10n.send} onClick={send}>
                <PaperPlaneTiltIcon weight={text === '' ? 'regular' : 'fill'} />
              </button>
            }
          />
        </div>
        {replyTo && picture && (
          <div className={styles.picture}>
            <FitNetworkImage url={picture.url} size={s(64)} alt={l10n.illustration} />
            <button
              type="button"
              className={styles.remove}
              aria-label={l10n.delete}
              onClick={() => change({ picture: undefined })}
            >
              <XIcon weight="bold" />
            </button>
          </div>
        )}
      </div>
    </div>
  );
}
