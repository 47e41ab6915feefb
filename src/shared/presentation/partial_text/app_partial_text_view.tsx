/*
 * Cuts a text into parts and draws them in order. A tag with a tap handler becomes a button, a tag
 * without one a styled span, and the rest bare text. In all three the sign is written out, so the
 * reader sees the text unchanged.
 */
import { Fragment } from 'react';
import { AppPartialTextGroup, writtenPart } from './app_partial_text';
import styles from './partial_text.module.css';

interface Props {
  readonly text: string;
  readonly onHashtagTap?: (tag: string) => void;
  readonly onMentionTap?: (name: string) => void;
  /** Whether the mentioned person exists; true by default. */
  readonly isMentionLinked?: (name: string) => boolean;
}

/** A text that people wrote, with hashtags and mentions as links. */
export function AppPartialTextView(props: Props) {
  const { text, onHashtagTap, onMentionTap, isMentionLinked = () => true } = props;
  return (
    <span className={styles.text}>
      {AppPartialTextGroup.from(text).map((part, index) => {
        const written = writtenPart(part);
        const isTag =
          part.kind === 'hashtag' || (part.kind === 'mention' && isMentionLinked(part.text));
        // A plain part gets the mention handler here, which has no effect, as it returns below
        // before the handler is used.
        const onTap = part.kind === 'hashtag' ? onHashtagTap : onMentionTap;
        const key = `${index}${written}`;
        if (!isTag) return <Fragment key={key}>{written}</Fragment>;
        if (onTap === undefined) {
          return (
            <span key={key} className={styles.tag}>
              {written}
            </span>
          );
        }
        // The handler gets the text without its sign: a tap on "#sky" passes "sky".
        return (
          <button key={key} type="button" className={styles.link} onClick={() => onTap(part.text)}>
            {written}
          </button>
        );
      })}
    </span>
  );
}
