/*
 * Gives a component the texts that `l10nProvider` holds at the moment.
 */
import type { L10n } from '@/gen_l10n/l10n';
import { useWatch } from '@/state/react';
import { l10nProvider } from './l10n_provider';

export function useL10n(): L10n {
  return useWatch(l10nProvider);
}
