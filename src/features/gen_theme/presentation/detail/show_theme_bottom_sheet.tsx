/*
 * Opens a bottom sheet that offers a theme's web link for sharing or copying. Both entries use the
 * same text, built once from the configured base address.
 */
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export';
import { LinkIcon } from '@phosphor-icons/react/dist/csr/Link';
import type { BuildContext } from '@/router';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { copyText } from '@/shared/presentation/copy_text';
import { offerToShare } from '@/shared/presentation/pictures/on_share';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { reportFailure } from '@/shared/presentation/use_failure_report';
import type { Ref } from '@/state';

export function showThemeBottomSheet(context: BuildContext, ref: Ref, themeId: string): void {
  const { l10n } = context;
  // Encoding keeps the id within one path segment: "a/b" would become "a%2Fb".
  const text = `${ref.read(appSettingsProvider).webBaseUrl}/theme/${encodeURIComponent(themeId)}/`;
  showAppListBottomSheet(context, [
    {
      icon: <ExportIcon />,
      label: l10n.share,
      // Nothing awaits the handler's promise, so a rejected share is caught here and reported to
      // the user's screen context.
      onTap: () =>
        void offerToShare(context, ref, { text }).catch((error) =>
          reportFailure(context, ref, error),
        ),
    },
    { icon: <LinkIcon />, label: l10n.link, onTap: () => void copyText(context, ref, text) },
  ]);
}
