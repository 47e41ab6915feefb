import type { SupportedLocale } from '@/gen_l10n/l10n';

/** Long enough for the first screen to be there. */
const later = 3000;

/** The other languages are set in the phone's own fonts. */
const delays: Partial<Record<SupportedLocale, number>> = { ja: 0, en: later, id: later, ru: later };

/** Gets the Latin letters, which a browser would ask for only once it lays out a text. */
export function preloadType(localeName: SupportedLocale): void {
  if (delays[localeName] === undefined) return;
  const { fontFamily } = getComputedStyle(document.documentElement);
  for (const weight of [400, 700]) {
    document.fonts.load(`${weight} 1em ${fontFamily}`).catch(() => {});
  }
}

/**
 * Adds the typeface's other scripts: the list of their parts is long, and only Japanese texts need
 * them from the start.
 */
export function loadFurtherType(localeName: SupportedLocale): () => void {
  const delay = delays[localeName];
  if (delay === undefined) return () => {};
  // Without a connection the phone's own fonts stand in.
  const timer = setTimeout(() => import('./further_type.css').catch(() => {}), delay);
  return () => clearTimeout(timer);
}
