import { lookupL10n, resolveLocale } from '@/gen_l10n/l10n';
import { onReconnect } from '@/platform/app_life';
import { onLocalesChange, preferredLocales } from '@/platform/locale';
import type { Ref } from '@/state';
import { l10nProvider } from './l10n_provider';

/** The client uses the device's language: it has no language setting. */
export function followDeviceLanguage(ref: Ref): () => void {
  const follow = async () => {
    const locale = resolveLocale(preferredLocales());
    // Without a connection, the client keeps its language until it is online again.
    const l10n = await lookupL10n(locale).catch(() => undefined);
    const isCurrent = resolveLocale(preferredLocales()) === locale;
    if (l10n !== undefined && isCurrent) ref.notifier(l10nProvider).set(l10n);
  };
  const stops = [onLocalesChange(follow), onReconnect(follow)];
  return () => {
    for (const stop of stops) stop();
  };
}
