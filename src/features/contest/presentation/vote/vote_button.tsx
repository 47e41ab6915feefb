import type { Post } from '@/features/post/domain/post';
import { postDetailDataProvider } from '@/features/post/state/post_detail_state';
import { useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import { halloweenColorGradient } from '../halloween_color_gradient';
import { ContestVoteDialog } from './contest_vote_dialog';
import styles from './vote_button.module.css';

/** Opens the dialog with the candy. Disabled for one's own post, and after today's vote for it. */
export function VoteButton({ post }: { readonly post: Post }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const chooseCandy = async () => {
    await showAppDialog(context, () => <ContestVoteDialog post={post} />).closed;
    // Refetches only this post's page: its tiles keep their points until there is a vote.
    ref.invalidate(postDetailDataProvider(post.pictureId));
  };
  return (
    <div className={styles.ground}>
      <AppElevatedButton
        text={l10n.voteCandy}
        width="100%"
        height={s(48)}
        isGradient
        gradient={halloweenColorGradient('left')}
        onPressed={post.isMe || post.isVotedToday ? undefined : () => void chooseCandy()}
      />
    </div>
  );
}
