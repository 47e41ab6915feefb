/*
 * Opens a bottom sheet for a post that is shown within a collection. The rows depend on the post,
 * on whether it is veiled and on the viewer's role in the collection. Removing the post asks for
 * confirmation first, and it concerns this collection only.
 */
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import type { Post } from '@/features/post/domain/post';
import { mayTakePicture } from '@/features/post/domain/post_menu_item';
import { postMenuRow } from '@/features/post/presentation/menu/post_menu';
import { canRemovePosts } from '@/features/post_collection/domain/collector_role';
import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import { confirmRemoval } from '@/features/post_collection/presentation/confirm_removal';
import { removePostFromCollection } from '@/features/post_collection/state/adding_posts';
import type { BuildContext } from '@/router';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import type { Ref } from '@/state';

/** The shorter menu that a post has inside a collection. */
export function showPostCollectionPostMenuBottomSheet(
  context: BuildContext,
  ref: Ref,
  { postCollectionId, myRole }: PostCollection,
  post: Post,
  isVeiled: boolean,
): void {
  const { l10n } = context;
  const askToRemove = () =>
    confirmRemoval(context, ref, {
      question: l10n.titleConfirmDeleteCollectionPost,
      remove: () => removePostFromCollection(ref, postCollectionId, post.pictureId),
      successMessage: l10n.messageDeletedCollectionPost,
    });
  // The one row without a condition. Sharing is put before it and removing or reporting after it,
  // so the order stays the same whichever rows apply.
  const rows = [postMenuRow(context, ref, post, 'link')];
  if (mayTakePicture(post, isVeiled)) rows.unshift(postMenuRow(context, ref, post, 'share'));
  // Removing and reporting exclude each other: a person who may remove posts gets no report row,
  // even on somebody else's post. Without that right, one's own post gets neither, which leaves
  // the link and perhaps sharing.
  if (canRemovePosts(myRole)) {
    rows.push({
      icon: <TrashIcon />,
      label: l10n.buttonDeleteFromPostCollection,
      onTap: askToRemove,
    });
  } else if (!post.isMe) {
    rows.push(postMenuRow(context, ref, post, 'report'));
  }
  showAppListBottomSheet(context, rows);
}
