/*
 * Turns the items that a post allows into rows of a bottom sheet or entries of a press-and-hold
 * menu. postMenuItemsFor picks the items from the post, the super user flag, the kind of menu and
 * the veil; postMenuEntries gives them icon, label and action. The sheet reads the flag once, when
 * it opens, while the hook watches it and builds its entries again when it changes.
 */
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { type BuildContext, useBuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import type { ContextMenuAction } from '@/shared/presentation/context_menu/context_menu_sheet';
import {
  type AppBottomSheetItem,
  showAppListBottomSheet,
} from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import type { Post } from '../../domain/post';
import { type PostMenuItem, postMenuItemsFor } from '../../domain/post_menu_item';
import { userPostsProvider } from '../../state/user_posts';
import { showReportPostDialog } from '../dialogs/report_post_dialog';
import { postMenuEntries } from './post_menu_entries';

const doNothing = () => {};

/** Shows what the viewer may do with a post. */
export function showPostMenuBottomSheet(
  context: BuildContext,
  ref: Ref,
  shown: Post,
  isVeiled = false,
): void {
  // The pin has to be settled first: the items are picked from this copy, and the tapped action
  // receives it too.
  const post = withPinOfProfile(ref, shown);
  const items = postMenuItemsFor(post, ref.read(superUserProvider), 'details', isVeiled);
  const rows = items.map((item) => postMenuRow(context, ref, post, item));
  showAppListBottomSheet(context, rows);
}

export function postMenuRow(
  context: BuildContext,
  ref: Ref,
  post: Post,
  item: PostMenuItem,
): AppBottomSheetItem {
  const { icon, label, perform, runsOnDoubleTap } = postMenuEntries[item];
  const row = { icon, label: label(context.l10n) };
  // An action may return nothing or a promise. Promise.resolve accepts both, so a later rejection
  // ends in reportFailure.
  const run = () =>
    void Promise.resolve(perform(context, ref, post)).catch((error: unknown) =>
      reportFailure(context, ref, error),
    );
  return runsOnDoubleTap
    ? { ...row, color: 'var(--red)', onTap: doNothing, onDoubleTap: run }
    : { ...row, onTap: run };
}

/** The menu of a picture that is not published yet: it can only be reported. */
export function showReportMenuBottomSheet(
  context: BuildContext,
  ref: Ref,
  pictureId: string,
): void {
  const { icon, label } = postMenuEntries.report;
  const onTap = () => showReportPostDialog(context, ref, pictureId);
  showAppListBottomSheet(context, [{ icon, label: label(context.l10n), onTap }]);
}

/** The entries of a tile's press-and-hold menu. */
export function usePostMenuActions(post: Post, isVeiled: boolean): readonly ContextMenuAction[] {
  const l10n = useL10n();
  const ref = useProviderRef();
  const context = useBuildContext();
  const isSuperUser = useWatch(superUserProvider);
  return postMenuItemsFor(post, isSuperUser, 'list', isVeiled).map((item) => {
    const { icon, label, perform, runsOnDoubleTap } = postMenuEntries[item];
    // A press in this menu can't start an action that asks for a double tap.
    const onPress = runsOnDoubleTap ? doNothing : () => perform(context, ref, post);
    return { icon, label: label(l10n), onPress };
  });
}

/** Only the author's own list knows whether a post is pinned. */
function withPinOfProfile(ref: Ref, post: Post): Post {
  // Posts of others come back as they are. An own post that is not among the loaded items of the
  // profile's feed keeps the flag it came with; otherwise a copy takes the feed's flag, and the
  // object passed in stays unchanged.
  if (!post.isMe) return post;
  const { items } = ref.read(userPostsProvider(post.userName));
  const onProfile = items.find(({ pictureId }) => pictureId === post.pictureId);
  return onProfile === undefined ? post : { ...post, isPinned: onProfile.isPinned };
}
