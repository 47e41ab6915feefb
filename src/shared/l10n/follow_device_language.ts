import { lookupL10n, resolveLocale } from '@/gen_l10n/l10n';
import { onLocalesChange, preferredLocales } from '@/platform/locale';
import type { Ref } from '@/state';
import { l10nProvider } from './l10n_provider';

/** The client speaks the device's language; there is no setting of its own. */
export function followDeviceLanguage(ref: Ref): () => void {
  const follow = async () => {
    const locale = resolveLocale(preferredLocales());
    document.documentElement.lang = locale === 'zh' ? 'zh-Hant' : locale;
    if (ref.read(l10nProvider).localeName === locale) return;
    const l10n = await lookupL10n(locale);
    if (resolveLocale(preferredLocales()) === locale) ref.notifier(l10nProvider).set(l10n);
  };
  void follow();
  return onLocalesChange(() => void follow());
}
