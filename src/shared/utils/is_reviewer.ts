import { appSettingsProvider } from '@/shared/config/app_settings';
import type { Ref } from '@/state';

/** Whether the account belongs to a reviewer of an app store. */
export function isReviewer(ref: Ref, uuid: string): boolean {
  return ref.read(appSettingsProvider).reviewerAccountIds.includes(uuid);
}
