import { lookupL10n, resolveLocale } from './gen_l10n/l10n';
import { preferredLocales } from './platform/locale';
import { removeSplash } from './platform/splash';

const withoutTexts = {
  connectionError: 'Velmora could not start. Please check your connection and try again.',
  reload: 'Reload',
};

/** The plain page for a start that fails before there is a first screen. It offers to try again. */
export async function showStartFailure(error: unknown): Promise<void> {
  console.error(error);
  const l10n = await lookupL10n(resolveLocale(preferredLocales())).catch(() => withoutTexts);
  const message = document.createElement('p');
  message.textContent = l10n.connectionError;
  const reload = document.createElement('button');
  reload.textContent = l10n.reload;
  reload.addEventListener('click', () => location.reload());
  const page = document.createElement('main');
  page.style.cssText =
    'display:grid;place-content:center;justify-items:center;gap:24px;height:100vh;padding:24px;' +
    'text-align:center;white-space:pre-line;font:16px/1.5 system-ui;color:#121212;background:#f0e1f6';
  reload.style.cssText =
    'min-height:48px;padding:0 32px;border:0;border-radius:24px;font:inherit;color:#fff;background:#8109b7';
  page.append(message, reload);
  removeSplash();
  document.getElementById('root')?.replaceChildren(page);
}
