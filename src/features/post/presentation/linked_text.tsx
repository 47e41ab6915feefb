/*
 * Renders text whose hashtags and mentions open their pages. A name becomes a link only if the
 * mention feature is switched on and the post's or comment's `mentions` list marks exactly that
 * name as valid.
 */
import { useBuildContext } from '@/router';
import { HashtagDetailsRoute, UserRouteRoute } from '@/router/routes';
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { useWatch } from '@/state/react';
import { isMentionValid, type Mention } from '../domain/mention';

interface Props {
  readonly text: string;
  readonly mentions: readonly Mention[];
}

/** A caption or a comment, with links for its hashtags and valid mentions. */
export function LinkedText({ text, mentions }: Props) {
  const { router } = useBuildContext();
  // While this is off, even a valid mention isn't linked. The hashtag handler doesn't depend on
  // it.
  const isMentionReleased = useWatch(abTestConfigProvider, (config) => config.isMentionReleased);
  return (
    <AppPartialTextView
      text={text}
      isMentionLinked={(name) => isMentionReleased && isMentionValid(mentions, name)}
      onHashtagTap={(hashtagName) => void router.push(HashtagDetailsRoute({ hashtagName }))}
      onMentionTap={(username) => void router.push(UserRouteRoute({ username }))}
    />
  );
}
