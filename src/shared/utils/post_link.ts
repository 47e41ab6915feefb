import { appSettingsProvider } from '@/shared/config/app_settings';
import type { Ref } from '@/state';

/** The address of a post on the service's web site. */
export function postLink(ref: Ref, pictureId: string): string {
  return `${ref.read(appSettingsProvider).webBaseUrl}/posts/${encodeURIComponent(pictureId)}/`;
}
