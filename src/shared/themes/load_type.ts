import type { SupportedLocale } from '@/gen_l10n/l10n';
import { onReconnect } from '@/platform/app_life';

/** In milliseconds. Long enough for the first screen to be shown. */
const later = 3000;

/** Texts in the other languages use the phone's own fonts. */
const delays: Partial<Record<SupportedLocale, number>> = { ja: 0, en: later, id: later, ru: later };

/** Loads the Latin letters early: a browser requests a font only when it lays out a text. */
export function preloadType(localeName: SupportedLocale): void {
  if (delays[localeName] === undefined) return;
  const { fontFamily } = getComputedStyle(document.documentElement);
  for (const weight of [400, 700]) {
    document.fonts.load(`${weight} 1em ${fontFamily}`).catch(() => {});
  }
}

/**
 * Loads the font's other scripts. Their style sheet is long, and only Japanese needs it from the
 * start.
 */
export function loadFurtherType(localeName: SupportedLocale): () => void {
  const delay = delays[localeName];
  if (delay === undefined) return () => {};
  // Without a connection, the phone's own fonts are used meanwhile.
  const load = () => import('./further_type.css').catch(() => {});
  const timer = setTimeout(load, delay);
  const stop = onReconnect(load);
  return () => {
    clearTimeout(timer);
    stop();
  };
}
