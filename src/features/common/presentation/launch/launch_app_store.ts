import { openUrl } from '@/platform/open_url';
import { appSettingsProvider } from '@/shared/config/app_settings';
import type { Ref } from '@/state';

export async function launchAppStore(ref: Ref): Promise<void> {
  const address = ref.read(appSettingsProvider).storeListingUrl;
  if (!(await openUrl(address, () => true))) throw new Error(`Could not launch ${address}`);
}
