import { provider } from '@/state';
import { privacySettingsProvider } from './privacy_settings';

/** Whether sensitive pictures stay covered. They do until the person's choice is known. */
export const contentFiltersProvider = provider(
  (ref) => ({ isFilterEnabled: ref.watch(privacySettingsProvider).value?.contentFilter !== 'ALL' }),
  { name: 'contentFiltersProvider' },
);
