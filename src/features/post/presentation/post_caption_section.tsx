import { useBuildContext } from '@/router';
import { HashtagDetailsRoute, UserRouteRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { useL10n } from '@/shared/l10n/use_l10n';
import { useLongPress } from '@/shared/presentation/gestures/use_long_press';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { copyText } from '@/shared/utils/copy_text';
import { useProviderRef, useWatch } from '@/state/react';
import { isMentionValidOnCaption } from '../domain/mention';
import { postMentionsProvider } from '../state/post_mentions';
import styles from './post_caption_section.module.css';

/** A post's caption. Its hashtags and valid mentions lead to their pages, a long press copies it. */
export function PostCaptionSection({ caption }: { readonly caption: string }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  const mentions = useWatch(postMentionsProvider(caption));
  const isMentionReleased = useWatch(abTestConfigProvider, (config) => config.isMentionReleased);
  const longPress = useLongPress(() => void copyText(context, ref, caption));

  if (mentions.kind === 'error') return <p className={styles.error}>{l10n.errorOccurred}</p>;
  return (
    <p className={mentions.kind === 'loading' ? styles.waiting : styles.caption} {...longPress}>
      <AppPartialTextView
        text={caption}
        isMentionLinked={(name) =>
          isMentionReleased && isMentionValidOnCaption(mentions.value ?? [], name)
        }
        onHashtagTap={(hashtagName) =>
          void context.router.push(HashtagDetailsRoute({ hashtagName }))
        }
        onMentionTap={(username) =>
          void context.router.push(UserRouteRoute({ username, fromLink: false }))
        }
      />
    </p>
  );
}
