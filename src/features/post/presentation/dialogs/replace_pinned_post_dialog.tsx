import type { BuildContext } from '@/router';
import { valueOrThrow } from '@/shared/domain/result';
import { AppTwoChoiceDialog } from '@/shared/presentation/dialogs/app_two_choice_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { postFeedRepositoryProvider } from '../../data/post_feed_repository';
import type { Post } from '../../domain/post';
import { updatePostPin } from '../actions/update_post_pin';

const mostPins = 3;

/** For an author at the limit of pins: offers to replace the oldest one. */
export function showReplacePinnedPostDialog(context: BuildContext, ref: Ref, post: Post): void {
  const replace = async (dialog: BuildContext) => {
    const pins = await pinnedPosts(ref, post.userName);
    const oldest = pins.length < mostPins ? undefined : pins.at(-1);
    if (oldest && (await updatePostPin(dialog, ref, oldest)) !== 'done') return;
    if ((await updatePostPin(dialog, ref, post)) === 'done') dialog.close();
  };
  showAppDialog(context, (dialog) => (
    <AppTwoChoiceDialog
      title={dialog.l10n.maxFixableItemsReached}
      message={dialog.l10n.profilePinLimit}
      onConfirm={() => replace(dialog)}
    />
  ));
}

/** Latest pin first. They are fetched, as the person's list may not be loaded, or be outdated. */
async function pinnedPosts(ref: Ref, username: string): Promise<readonly Post[]> {
  const firstPage = await ref.read(postFeedRepositoryProvider).getUserPostsV2(1, username);
  return valueOrThrow(firstPage).filter(({ isPinned }) => isPinned);
}
