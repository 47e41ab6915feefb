/*
 * Leads from a character's detail to its chat room. Depending on the detail, it opens the edit
 * form, opens the known room, or creates a room and then opens that. Creating one also updates the
 * shared state: the room list is reloaded, the new id is saved in the character's details, and the
 * list of startable characters is invalidated.
 */
import type { CharacterDetail } from '@/features/character/domain/character_detail';
import { characterDetailsProvider } from '@/features/character/state/character_details';
import { chatStartableMyCharactersProvider } from '@/features/character/state/chat_startable_characters';
import type { BuildContext } from '@/router';
import { CharacterEditRoute, ChatRoomRoute } from '@/router/routes';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import { type Place, placeName } from '@/shared/services/analytics/place';
import type { Ref } from '@/state';
import { chatRoomRepositoryProvider } from '../data/chat_room_repository';
import { chatRoomsProvider } from '../state/chat_rooms_state';

export interface ChatRoomEntry {
  readonly detail: CharacterDetail;
  /** Where the character's card was opened. */
  readonly fromWhere: Place;
  /** Where the button is. */
  readonly where: Place;
}

/**
 * Opens a character's chat room, and creates it first if necessary. One's own character without a
 * persona needs that first: its form opens instead.
 */
export async function enterChatRoom(
  context: BuildContext,
  ref: Ref,
  { detail, fromWhere, where }: ChatRoomEntry,
): Promise<void> {
  const { characterId, chatroomId } = detail;
  const analytics = ref.read(amplitudeServiceProvider);
  // An undefined `authorUsername` marks one's own character here. Somebody else's character goes
  // on to the room even without a setting id.
  if (detail.authorUsername === undefined && detail.charactersettingId === undefined) {
    analytics.logEvent('sendMessageButton');
    void context.push(CharacterEditRoute({ characterId }));
    return;
  }
  const roomId = chatroomId ?? (await createRoom(context, ref, characterId));
  // Undefined means that the creation failed or that the context is gone. `createRoom` has already
  // shown the toast if one was due.
  if (roomId === undefined) return;
  void context.push(ChatRoomRoute({ roomId, roomTitle: detail.avatarName }));
  // Also logged for a room that existed before. `isFirst` uses the id from the passed detail,
  // which stays undefined even after `createRoom` has saved the new one.
  analytics.logEvent('createChatRoom', {
    fromWhere: placeName(fromWhere),
    where: placeName(where),
    isFirst: chatroomId === undefined ? 'True' : 'False',
  });
}

async function createRoom(context: BuildContext, ref: Ref, characterId: number) {
  const created = await ref.read(chatRoomRepositoryProvider).createChatRoom(characterId);
  // Also after a failure: perhaps only the answer was lost.
  void ref.notifier(chatRoomsProvider).reload();
  if (created.ok) {
    const chatroomId = created.value;
    ref.notifier(characterDetailsProvider(characterId)).setSaved({ chatroomId });
    ref.invalidate(chatStartableMyCharactersProvider);
  }
  // Checked after the state was updated, so a new room is remembered even if the person has left
  // meanwhile. They then get neither a navigation nor a toast.
  if (!context.mounted) return undefined;
  if (created.ok) return created.value;
  showToast(context, ref, context.l10n.messageNetworkError, { type: 'error', position: 'top' });
  return undefined;
}
