import { DeferredListeners } from '@/platform/listeners';
import { provider, type Ref } from '@/state';
import { chatStartableMyCharactersProvider } from './chat_startable_characters';

/** The service has accepted a change to one of the signed-in person's characters. */
export const onUpdateCharacterStreamProvider = provider(() => new DeferredListeners<void>(), {
  name: 'onUpdateCharacterStreamProvider',
  keepAlive: 'device',
});

/** Has the chats read again what they show of these characters: their names and faces. */
export function tellChats(ref: Ref): void {
  ref.invalidate(chatStartableMyCharactersProvider);
  ref.read(onUpdateCharacterStreamProvider).emit();
}
