import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { useProviderRef, useWatch } from '@/state/react';
import type { Post } from '../../domain/post';
import { userPostsProvider } from '../../state/user_posts';
import { updatePostPin } from '../actions/update_post_pin';

/** For an author at the limit of pins: offers to replace the one that was pinned last. */
export function showReplacePinnedPostDialog(context: BuildContext, post: Post): void {
  showAppDialog(context, () => <ReplacePinnedPostDialog post={post} />);
}

function ReplacePinnedPostDialog({ post }: { readonly post: Post }) {
  const l10n = useL10n();
  const ref = useProviderRef();
  const dialog = useBuildContext();
  const lastPinned = useWatch(userPostsProvider(post.userName), ({ items }) =>
    items.findLast(({ isPinned }) => isPinned),
  );
  const replace = async () => {
    if (lastPinned === undefined) return;
    if ((await updatePostPin(dialog, ref, lastPinned)) !== 'done') return;
    await updatePostPin(dialog, ref, post);
    dialog.close();
  };
  return (
    <AppTwoChoiceDialog
      title={l10n.maxFixableItemsReached}
      message={l10n.profilePinLimit}
      onConfirm={replace}
    />
  );
}
