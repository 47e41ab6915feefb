import { DraftNotifier } from '@/shared/model/draft_notifier';
import { family, notifierProvider } from '@/state';

/** What is being written in a room. It is kept, since a message can fail after its room was left. */
export const chatDraftProvider = family((_roomId: string) =>
  notifierProvider(() => new DraftNotifier({ text: '' }), {
    name: 'chatDraftProvider',
    keepAlive: true,
  }),
);
