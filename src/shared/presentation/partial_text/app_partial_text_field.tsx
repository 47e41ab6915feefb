/*
 * Wraps the form's text field and gives it a function that redraws the text as a row of spans, one
 * per part. The text itself is not changed: joined in order, the spans hold exactly what the user
 * typed, signs included.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useWatch } from '@/state/react';
import { AppTextFormField, type AppTextFormFieldProps } from '../fields/app_text_form_field';
import { AppPartialTextGroup, writtenPart } from './app_partial_text';
import styles from './partial_text.module.css';

interface Props extends Omit<AppTextFormFieldProps, 'drawText' | 'isPassword'> {
  readonly highlightMentions?: boolean;
}

/** A text field that colours hashtags, and mentions if they are released, while the user types. */
export function AppPartialTextField({ highlightMentions = false, maxLines = 8, ...field }: Props) {
  const isMentionReleased = useWatch(abTestConfigProvider, (config) => config.isMentionReleased);
  const hasMentions = highlightMentions && isMentionReleased;
  const drawText = (text: string) =>
    AppPartialTextGroup.from(text).map((part, index) => {
      const isTag = part.kind === 'hashtag' || (part.kind === 'mention' && hasMentions);
      // Equal parts may occur twice in a text, so the index is needed to keep the keys unique.
      const key = `${index}${part.kind}`;
      return (
        <span key={key} className={isTag ? styles.tag : undefined}>
          {writtenPart(part)}
        </span>
      );
    });
  return <AppTextFormField {...field} maxLines={maxLines} drawText={drawText} />;
}
