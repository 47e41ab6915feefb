import { family, stateProvider } from '@/state';

/** What is being written in a room. It is kept, since a message can fail after its room was left. */
export const chatDraftProvider = family((_roomId: string) =>
  stateProvider(() => '', { name: 'chatDraftProvider', keepAlive: true }),
);
