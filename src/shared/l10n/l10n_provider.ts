import type { L10n } from '@/gen_l10n/l10n';
import { overriddenProvider, stateProvider } from '@/state';

/** The table that start-up loads before the first frame. */
export const initialL10nProvider = overriddenProvider<L10n>('initialL10nProvider');

/** The texts in the device's language. */
export const l10nProvider = stateProvider((ref) => ref.read(initialL10nProvider), {
  name: 'l10nProvider',
  keepAlive: 'device',
});
