import type { FocusEventHandler, Ref } from 'react';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useWatch } from '@/state/react';
import { AppPartialTextGroup } from './app_partial_text';
import styles from './app_partial_text_field.module.css';

interface Props {
  readonly value: string;
  readonly onChanged: (text: string) => void;
  readonly hintText: string;
  /** What a screen reader calls it; the hint unless given. */
  readonly label?: string;
  readonly highlightMentions?: boolean;
  readonly maxLength?: number;
  readonly minLines?: number;
  /** From here on the text scrolls. */
  readonly maxLines?: number;
  readonly autofocus?: boolean;
  readonly className?: string;
  readonly onFocus?: FocusEventHandler<HTMLTextAreaElement>;
  readonly onBlur?: FocusEventHandler<HTMLTextAreaElement>;
  readonly ref?: Ref<HTMLTextAreaElement>;
}

/**
 * A text field that colours hashtags and mentions as they are typed. The field itself is the
 * browser's, with its caret, undo and input methods; only its letters are drawn behind it.
 */
export function AppPartialTextField({
  value,
  onChanged,
  hintText,
  label,
  highlightMentions = false,
  maxLength,
  minLines = 1,
  maxLines,
  autofocus,
  className,
  onFocus,
  onBlur,
  ref,
}: Props) {
  const isMentionReleased = useWatch(abTestConfigProvider, (config) => config.isMentionReleased);
  const hasMentions = highlightMentions && isMentionReleased;
  return (
    <div className={`${styles.field} ${className ?? ''}`} style={{ maxHeight: lines(maxLines) }}>
      <div className={styles.letters} style={{ minHeight: lines(minLines) }} aria-hidden="true">
        {AppPartialTextGroup.from(value).map(({ kind, text }, index) => {
          const key = `${index}${kind}`;
          if (kind === 'plain') return <span key={key}>{text}</span>;
          const isTag = kind === 'hashtag' || hasMentions;
          return (
            <span key={key} className={isTag ? styles.tag : undefined}>
              {kind === 'hashtag' ? '#' : '@'}
              {text}
            </span>
          );
        })}
        {/* Without a letter on it, the last line would have no height. */}
        {'\u200b'}
      </div>
      <textarea
        ref={ref}
        className={styles.input}
        value={value}
        placeholder={hintText}
        aria-label={label ?? hintText}
        maxLength={maxLength}
        autoFocus={autofocus}
        rows={1}
        onChange={(event) => onChanged(event.target.value)}
        onFocus={onFocus}
        onBlur={onBlur}
      />
    </div>
  );
}

function lines(count: number | undefined): string | undefined {
  return count === undefined ? undefined : `${count * 1.5}em`;
}
