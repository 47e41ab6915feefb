/*
 * Shows a caption with its mentions linked. The provider is keyed by the caption's text, so
 * another caption watches another set of mentions.
 */
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { copyText } from '@/shared/presentation/copy_text';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { useProviderRef, useWatch } from '@/state/react';
import { postMentionsProvider } from '../state/post_mentions';
import { LinkedText } from './linked_text';
import styles from './post_caption_section.module.css';

/** A post's caption. A long press copies it. */
export function PostCaptionSection({ caption }: { readonly caption: string }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const mentions = useWatch(postMentionsProvider(caption));
  const longPress = useLongPress(() => void copyText(context, ref, caption));

  // Has to stay below the hooks, which React needs in the same order on every render. An error
  // replaces the whole caption.
  if (mentions.kind === 'error') return <p className={styles.error}>{l10n.errorOccurred}</p>;
  // Until mentions arrive, the text is drawn with an empty list, so it can be read and copied
  // early.
  return (
    <p className={mentions.kind === 'loading' ? styles.waiting : styles.caption} {...longPress}>
      <LinkedText text={caption} mentions={mentions.value ?? []} />
    </p>
  );
}
