/*
 * Assembles the bottom sheet of actions for a collection. Sharing and copying the link are open to
 * everybody, while editing, managing collectors and leaving each depend on a check of the viewer's
 * role. Leaving goes through a confirmation first, then looks up the person's own username and
 * removes it from the collectors.
 */
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple';
import { SignOutIcon } from '@phosphor-icons/react/dist/csr/SignOut';
import { UsersIcon } from '@phosphor-icons/react/dist/csr/Users';
import {
  canEditCollection,
  canLeave,
  canManageCollectors,
} from '@/features/post_collection/domain/collector_role';
import type { PostCollection } from '@/features/post_collection/domain/post_collection';
import { confirmRemoval } from '@/features/post_collection/presentation/confirm_removal';
import { deleteCoCollector } from '@/features/post_collection/state/collectors';
import { loadedProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { EditPostCollectionRoute, PostCollectionCollectorListRoute } from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { type Result, resultOf } from '@/shared/domain/result';
import { copyText } from '@/shared/presentation/copy_text';
import { onShare } from '@/shared/presentation/pictures/on_share';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';

/** The actions for a collection that the viewer's role allows. */
export function showCollectionMenu(
  context: BuildContext,
  ref: Ref,
  postCollection: PostCollection,
): void {
  const { postCollectionId: id, myRole } = postCollection;
  const { l10n } = context;
  // The encoding keeps the id within one path segment: a/b becomes a%2Fb. Sharing and copying use
  // this same link.
  const link = `${ref.read(appSettingsProvider).webBaseUrl}/collection/${encodeURIComponent(id)}`;
  // The row's handler discards the promise, so a rejection must be caught here to reach the
  // person.
  const share = () =>
    onShare(context, ref, { text: link }).catch((error) => reportFailure(context, ref, error));
  const askToLeave = () =>
    confirmRemoval(context, ref, {
      question: l10n.reallyLeaveCollection,
      remove: () => leave(ref, id),
      successMessage: l10n.leftCollection,
      // Closes the page of the collection that the person has just left.
      onRemoved: () => context.close(),
    });
  // A failed role check puts false in the place of its row, and the filter below drops it. This
  // keeps the order of the remaining rows fixed. As two rows have no condition, the sheet is never
  // empty.
  const rows = [
    canEditCollection(myRole) && {
      icon: <PencilSimpleIcon />,
      label: l10n.buttonEditCollection,
      onTap: () => void context.push(EditPostCollectionRoute({ postCollection })),
    },
    canManageCollectors(myRole) && {
      icon: <UsersIcon />,
      label: l10n.buttonManageCollector,
      onTap: () => void context.push(PostCollectionCollectorListRoute({ postCollection })),
    },
    { icon: <ExportIcon />, label: l10n.share, onTap: () => void share() },
    {
      icon: <LinkIcon />,
      label: l10n.buttonCopyLink,
      onTap: () => void copyText(context, ref, link),
    },
    canLeave(myRole) && { icon: <SignOutIcon />, label: l10n.leaveCollection, onTap: askToLeave },
  ];
  showAppListBottomSheet(
    context,
    rows.filter((row) => row !== false),
  );
}

/** A link can open this page before the person's profile is loaded. */
async function leave(ref: Ref, id: string): Promise<Result<unknown>> {
  // The username is needed for the request, so this waits for the profile. resultOf turns a
  // rejection into a failed Result, the form in which a failed removal is returned too.
  const me = await resultOf(() => loadedProfile(ref));
  // Leaving means removing oneself as a collector. Without a profile no removal is requested, and
  // the profile's error is returned instead.
  return me.ok ? deleteCoCollector(ref, id, me.value.username) : me;
}
