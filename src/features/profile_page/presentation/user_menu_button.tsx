/*
 * Builds the three-dot button of a profile and the bottom sheet it opens. Every render prepares
 * the possible entries as an icon, a label and a tap handler, and then keeps those that fit the
 * relation between the viewer and `user`. The handlers share `context` and `ref`, and what they
 * need from other state they read when tapped rather than while rendering.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree';
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import { FlagIcon } from '@phosphor-icons/react/dist/csr/Flag';
import { ProhibitIcon } from '@phosphor-icons/react/dist/csr/Prohibit';
import type { UserDto } from '@/features/profile/domain/user_dto';
import { askAndUnblock } from '@/features/profile/presentation/ask_and_unblock';
import { blockFromMenu } from '@/features/profile/presentation/user_block';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { useBuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppIconButton } from '@/shared/presentation/buttons/app_icon_button';
import { ContentReportDialog } from '@/shared/presentation/dialogs/content_report_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { onShare } from '@/shared/presentation/pictures/on_share';
import {
  type AppBottomSheetItem,
  showAppListBottomSheet,
} from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { useProviderRef } from '@/state/react';

/** Opens a menu to share somebody's page, or to report or block them. */
export function UserMenuButton({ user, isMe }: { readonly user: UserDto; readonly isMe: boolean }) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const reportFailure = useFailureReport();
  const { username } = user;

  const share: AppBottomSheetItem = {
    icon: <ExportIcon />,
    label: l10n.share,
    onTap: () => {
      // Encoding keeps the name within one path segment: `a/b` gives `/users/a%2Fb/`, not an extra
      // level.
      const text = `${ref.read(appSettingsProvider).webBaseUrl}/users/${encodeURIComponent(username)}/`;
      // Nothing awaits this promise, so a rejection has to be caught here to reach
      // `reportFailure`.
      onShare(context, ref, { text }).catch(reportFailure);
    },
  };
  const report: AppBottomSheetItem = {
    icon: <FlagIcon />,
    label: l10n.report,
    onTap: () => {
      // Read once per tap, before the dialog opens. For a report of type `user`, the username
      // takes the place of the picture's id.
      const reporter = ref.read(myProfileNotifierProvider).username;
      showAppDialog(context, () => (
        <ContentReportDialog type="user" pictureId={username} reporter={reporter} />
      ));
    },
  };
  const block: AppBottomSheetItem = {
    icon: <ProhibitIcon />,
    label: l10n.block,
    color: 'var(--red-text)',
    onTap: () => void blockFromMenu(context, ref, username),
  };
  const unblock: AppBottomSheetItem = {
    icon: <ProhibitIcon />,
    label: l10n.unblock,
    onTap: () => askAndUnblock(context, ref, username),
  };

  // One's own page can only be shared. For others the last entry follows `isBlocking`, so blocking
  // and unblocking are never offered together.
  const items = isMe ? [share] : [share, report, user.isBlocking ? unblock : block];
  return (
    <AppIconButton
      icon={<DotsThreeIcon weight="bold" />}
      label={l10n.menu}
      onPressed={() => showAppListBottomSheet(context, items)}
    />
  );
}
