import { lookupL10n, resolveLocale } from '@/gen_l10n/l10n';
import { onLocalesChange, preferredLocales } from '@/platform/locale';
import type { Ref } from '@/state';
import { l10nProvider } from './l10n_provider';

/** The client uses the device's language: it has no language setting. */
export function followDeviceLanguage(ref: Ref): () => void {
  return onLocalesChange(async () => {
    const locale = resolveLocale(preferredLocales());
    const l10n = await lookupL10n(locale);
    if (resolveLocale(preferredLocales()) === locale) ref.notifier(l10nProvider).set(l10n);
  });
}
