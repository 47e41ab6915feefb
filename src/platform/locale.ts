import type { Unsubscribe } from './listeners';

/** The languages the user has chosen on the device, most wanted first. */
export function preferredLocales(): readonly string[] {
  return navigator.languages;
}

export function onLocalesChange(listener: () => void): Unsubscribe {
  addEventListener('languagechange', listener);
  return () => removeEventListener('languagechange', listener);
}
