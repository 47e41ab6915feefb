/*
 * Looks for one room in up to three requests: the character list, the detail of the main character
 * and, only if these give no room, the list of chat rooms. They run one after another, since each
 * depends on the answer before it. An error at any step ends the search and is returned as it is,
 * so a failed lookup never passes for a missing room.
 */
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { type Result, success } from '@/shared/domain/result';
import type { Ref } from '@/state';
import { chatRoomRepositoryProvider } from '../data/chat_room_repository';

type FoundRoom = Result<{ readonly roomId: string; readonly roomTitle: string } | undefined>;

/** The chat room of the person's main character, or else their first room, if any. */
export async function getMainCharacterWithChatRoom(ref: Ref): Promise<FoundRoom> {
  const main = await roomOfMainCharacter(ref);
  // Only a success without a room goes on to the list: there is no main character, or its detail
  // lacks one of the fields checked below.
  if (!main.ok || main.value !== undefined) return main;
  const rooms = await ref.read(chatRoomRepositoryProvider).getChatRooms();
  if (!rooms.ok) return rooms;
  const [first] = rooms.value.rooms;
  // An empty list leaves first undefined, which makes the result a success without a room.
  return success(first && { roomId: first.roomId, roomTitle: first.avatarName });
}

async function roomOfMainCharacter(ref: Ref): Promise<FoundRoom> {
  const repository = ref.read(characterRepositoryProvider);
  const list = await repository.getCharacterList();
  if (!list.ok) return list;
  const main = list.value.characters.find(({ isMain }) => isMain);
  if (main === undefined) return success(undefined);
  const detail = await repository.getCharacterDetail(main.characterId);
  if (!detail.ok) return detail;
  const { chatroomId, authorUsername, charactersettingId, avatarName } = detail.value;
  const hasPersona = authorUsername !== undefined && charactersettingId !== undefined;
  return success(
    hasPersona && chatroomId !== undefined
      ? { roomId: chatroomId, roomTitle: avatarName }
      : undefined,
  );
}
