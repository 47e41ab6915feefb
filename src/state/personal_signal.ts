import { provider } from './provider';

/** Aborted at every log-in and logout, for what is not a provider but must end with the session. */
export const personalSignalProvider = provider(
  (ref) => {
    const presence = new AbortController();
    ref.onDispose(() => presence.abort());
    return presence.signal;
  },
  { name: 'personalSignalProvider', keepAlive: true },
);
