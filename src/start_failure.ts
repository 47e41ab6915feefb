import { lookupL10n, resolveLocale } from './gen_l10n/l10n';
import { keepRequests } from './platform/launch_fragment';
import { preferredLocales } from './platform/locale';
import { removeSplash } from './platform/splash';

/**
 * Shows the plain page for a start that fails before there is a first screen. It is a part of
 * `index.html`, as even this script may be missing, and stays English if the texts are.
 */
export async function showStartFailure(error: unknown): Promise<void> {
  console.error(error);
  keepRequests();
  const page = document.getElementById('start_failure')!;
  const l10n = await lookupL10n(resolveLocale(preferredLocales())).catch(() => undefined);
  if (l10n !== undefined) {
    page.querySelector('p')!.textContent = l10n.connectionError;
    page.querySelector('button')!.textContent = l10n.reload;
  }
  page.hidden = false;
  removeSplash();
}
