import { provider } from '@/state';
import { privacySettingsProvider } from './privacy_settings';

/** Whether sensitive pictures are covered. They are until the person's settings are loaded. */
export const contentFiltersProvider = provider(
  (ref) => ({ isFilterEnabled: ref.watch(privacySettingsProvider).value?.contentFilter !== 'ALL' }),
  { name: 'contentFiltersProvider' },
);
