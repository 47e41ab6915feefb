import { appSettingsProvider } from '@/shared/config/app_settings';
import type { Ref } from '@/state';

/** Whether the account belongs to a reviewer of the application stores. */
export function isReviewer(ref: Ref, uuid: string): boolean {
  return ref.read(appSettingsProvider).reviewerAccountIds.includes(uuid);
}
