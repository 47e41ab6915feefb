import type { SupportedLocale } from '@/gen_l10n/l10n';

/** Long enough for the first screen to be there. */
const later = 3000;

const delays: Partial<Record<SupportedLocale, number>> = { ja: 0, en: later, id: later, ru: later };

/**
 * Adds the typeface's other scripts: the list of their parts is long, and only Japanese texts need
 * them from the start. Languages that are set in the phone's own fonts do without.
 */
export function loadFurtherType(localeName: SupportedLocale): () => void {
  const delay = delays[localeName];
  if (delay === undefined) return () => {};
  // Without a connection the phone's own fonts stand in.
  const timer = setTimeout(() => import('./further_type.css').catch(() => {}), delay);
  return () => clearTimeout(timer);
}
