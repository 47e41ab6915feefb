/*
 * Opens the report dialog for a post, with the signed-in person's user name as the reporter.
 */
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import { ContentReportDialog } from '@/shared/presentation/dialogs/content_report_dialog';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';

export function showReportPostDialog(context: BuildContext, ref: Ref, pictureId: string): void {
  // Read once, before the dialog opens, so the name stays the same while it is shown.
  const reporter = ref.read(myProfileNotifierProvider).username;
  showAppDialog(context, () => (
    <ContentReportDialog type="post" pictureId={pictureId} reporter={reporter} />
  ));
}
