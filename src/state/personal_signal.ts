import { provider } from './provider';

/** Aborted when somebody leaves or comes: for what is no provider and must end with the person. */
export const personalSignalProvider = provider(
  (ref) => {
    const presence = new AbortController();
    ref.onDispose(() => presence.abort());
    return presence.signal;
  },
  { name: 'personalSignalProvider', keepAlive: true },
);
