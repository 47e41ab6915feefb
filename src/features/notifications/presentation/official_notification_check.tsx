/*
 * Fetches the announcements and opens a dialog for the first one if its id is above the stored
 * latest id. A failed or empty answer ends the check silently, and so does a screen that has gone
 * in the meantime.
 */
import type { BuildContext } from '@/router';
import { preferenceProvider } from '@/shared/config/preference_provider';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import type { Ref } from '@/state';
import { getLatestOfficialNotificationId } from '../data/official_notification_ids';
import { officialNotificationRepositoryProvider } from '../data/official_notification_repository';
import { OfficialNotificationDialog } from './official_notification_dialog';

/** Shows the newest announcement if this device hasn't fetched it before. */
export async function officialNotificationCheck(context: BuildContext, ref: Ref): Promise<void> {
  // Read before the request starts, so an id stored while it runs doesn't affect the comparison
  // below.
  const latest = getLatestOfficialNotificationId(ref.read(preferenceProvider));
  const answer = await ref.read(officialNotificationRepositoryProvider).getOfficialNotifications();
  const newest = answer.ok ? answer.value[0] : undefined;
  if (newest === undefined || newest.id <= latest || !context.mounted) return;
  showAppDialog(context, () => <OfficialNotificationDialog officialNotification={newest} />);
}
