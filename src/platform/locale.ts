import type { Unsubscribe } from './listeners';

/** The user's languages in order of preference. */
export function preferredLocales(): readonly string[] {
  return navigator.languages;
}

export function onLocalesChange(listener: () => void): Unsubscribe {
  addEventListener('languagechange', listener);
  return () => removeEventListener('languagechange', listener);
}
