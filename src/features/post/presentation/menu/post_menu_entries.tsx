/*
 * Maps each kind of menu item to its icon, label and action, so that a bottom sheet and a
 * press-and-hold menu can share one table. The menus look an item up here, build its label with
 * their own texts and call its action with the context, the ref and the post. Most of the work is
 * delegated to dialogs, sheets and staff actions; the functions at the end add what must follow a
 * like, a pin or a share. The Record type makes the compiler reject the table when a kind of item
 * has no entry.
 */
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple';
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import { EyeSlashIcon } from '@phosphor-icons/react/dist/csr/EyeSlash';
import { FlagIcon } from '@phosphor-icons/react/dist/csr/Flag';
import { FolderSimplePlusIcon } from '@phosphor-icons/react/dist/csr/FolderSimplePlus';
import { GearSixIcon } from '@phosphor-icons/react/dist/csr/GearSix';
import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import { ProhibitIcon } from '@phosphor-icons/react/dist/csr/Prohibit';
import { PushPinIcon } from '@phosphor-icons/react/dist/csr/PushPin';
import { ShieldCheckIcon } from '@phosphor-icons/react/dist/csr/ShieldCheck';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import type { ReactNode } from 'react';
import { showAddPostToCollectionBottomSheet } from '@/features/post_collection/presentation/adding/add_post_to_collection_sheet';
import type { L10n } from '@/gen_l10n/l10n';
import type { BuildContext } from '@/router';
import { PostReestablishRoute } from '@/router/routes';
import { copyText } from '@/shared/presentation/copy_text';
import { onShare } from '@/shared/presentation/pictures/on_share';
import { saveImage } from '@/shared/presentation/pictures/save_image';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import { postLink } from '@/shared/utils/post_link';
import type { Ref } from '@/state';
import { originalUrlOf, type Post, previewUrlOf } from '../../domain/post';
import type { PostMenuItem } from '../../domain/post_menu_item';
import { updatePostFavorite } from '../actions/update_post_favorite';
import { updatePostPin } from '../actions/update_post_pin';
import { showDeletePostDialog } from '../dialogs/delete_post_dialog';
import { showReplacePinnedPostDialog } from '../dialogs/replace_pinned_post_dialog';
import { showReportPostDialog } from '../dialogs/report_post_dialog';
import { addToSafeTimeline, removeAsNsfw, shadowBan } from './staff_actions';

/**
 * What a menu needs to draw an item and run it. It holds nothing about a particular post, so the
 * same entry serves them all.
 */
export interface PostMenuEntry {
  readonly icon: ReactNode;
  /**
   * A function instead of a string, because the table is built once on import, before a menu knows
   * its language.
   */
  readonly label: (l10n: L10n) => string;
  /**
   * The result may be a promise, whose rejection postMenuRow reports. An action that starts work
   * without returning it has to deal with failures itself, as share does.
   */
  readonly perform: (context: BuildContext, ref: Ref, post: Post) => unknown;
  /** For bans: shown in red, and a single tap does nothing. */
  readonly runsOnDoubleTap?: boolean;
}

/** The staff's entries are the same in every language. */
export const postMenuEntries: Readonly<Record<PostMenuItem, PostMenuEntry>> = {
  addToTimeline: {
    icon: <ShieldCheckIcon />,
    label: () => '安全安心TLに追加',
    perform: (context, ref, post) => void addToSafeTimeline(context, ref, post.pictureId),
  },
  like: { icon: <HeartStraightIcon />, label: (l10n) => l10n.likes, perform: toggleLike },
  share: { icon: <ExportIcon />, label: (l10n) => l10n.share, perform: share },
  link: {
    icon: <LinkIcon />,
    label: (l10n) => l10n.link,
    perform: (context, ref, post) => copyText(context, ref, postLink(ref, post.pictureId)),
  },
  settings: {
    icon: <GearSixIcon />,
    label: (l10n) => l10n.postSettings,
    // The void drops the result of the push, so the menu gets nothing to wait for while the
    // settings are open.
    perform: (context, _, post) =>
      void context.push(PostReestablishRoute({ post, promptStatus: post.promptStatus })),
  },
  pinToProfile: { icon: <PushPinIcon />, label: (l10n) => l10n.pinToProfile, perform: togglePin },
  unpinFromProfile: {
    icon: <PushPinIcon />,
    // Both pin entries run togglePin, which is not told which one was tapped. The post is all it
    // passes on, so isPinned should be up to date by then; withPinOfProfile sees to that for the
    // bottom sheet.
    label: (l10n) => l10n.unpinFromProfile,
    perform: togglePin,
  },
  download: {
    icon: <DownloadSimpleIcon />,
    label: (l10n) => l10n.download,
    // Saves the original picture, whereas share sends the preview.
    perform: (context, ref, post) => saveImage(context, ref, originalUrlOf(post)),
  },
  addToCollection: {
    icon: <FolderSimplePlusIcon />,
    label: (l10n) => l10n.addThisPostToCollection,
    perform: (context, _, post) => showAddPostToCollectionBottomSheet(context, post.pictureId),
  },
  delete: {
    icon: <TrashIcon />,
    label: (l10n) => l10n.delete,
    perform: (context, ref, post) => showDeletePostDialog(context, ref, post.pictureId),
  },
  report: {
    icon: <FlagIcon />,
    label: (l10n) => l10n.report,
    perform: (context, ref, post) => showReportPostDialog(context, ref, post.pictureId),
  },
  deleteNSFW: {
    icon: <ProhibitIcon weight="fill" />,
    label: () => 'NSFW削除(ダブルタップ)',
    perform: (context, ref, post) => removeAsNsfw(context, ref, post.pictureId),
    runsOnDoubleTap: true,
  },
  shadowBan: {
    icon: <EyeSlashIcon weight="fill" />,
    label: () => 'シャドウバン(ダブルタップ)',
    perform: (context, ref, post) => shadowBan(context, ref, post.pictureId),
    runsOnDoubleTap: true,
  },
};

/**
 * Announces the state that updatePostFavorite reports: true gives the text for a like, false the
 * one for an unlike.
 */
async function toggleLike(context: BuildContext, ref: Ref, post: Post): Promise<void> {
  const isLiked = await updatePostFavorite(context, ref, post);
  // Compares with undefined on purpose: a plain falsy check would also skip the toast after an
  // unlike, where the value is false.
  if (isLiked === undefined) return;
  showToast(context, ref, isLiked ? context.l10n.likeSuccess : context.l10n.unlikeSuccess);
}

/**
 * Acts on a single outcome, 'limitExceeded'. With any other result it ends without a message of
 * its own.
 */
async function togglePin(context: BuildContext, ref: Ref, post: Post): Promise<void> {
  if ((await updatePostPin(context, ref, post)) !== 'limitExceeded') return;
  // Checked after the await, since the person may have moved on while the request ran. The dialog
  // to replace a pinned post opens just where the context is still current; elsewhere a toast
  // tells of the limit.
  if (context.isCurrent) showReplacePinnedPostDialog(context, ref, post);
  else showToast(context, ref, context.l10n.maxFixableItemsReached, { type: 'error' });
}

/** Not awaited, so that the menu closes: the device's share sheet can stay open for long. */
function share(context: BuildContext, ref: Ref, post: Post): void {
  // The function returns nothing, so postMenuRow has no promise to watch. Without this catch a
  // failed share would go unreported.
  onShare(context, ref, { imageUrl: previewUrlOf(post), postId: post.pictureId }).catch(
    (error: unknown) => reportFailure(context, ref, error),
  );
}
