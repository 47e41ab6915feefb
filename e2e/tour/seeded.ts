import { requestResetLink } from '@/features/auth/data/password_reset_requests';
import { characterRepositoryProvider } from '@/features/character/data/character_repository';
import { chatRoomRepositoryProvider } from '@/features/chat/data/chat_room_repository';
import { contestsRepositoryProvider } from '@/features/contest/data/contests_repository';
import { generateHistoryRepositoryProvider } from '@/features/gen_common/history/data/generate_history_repository';
import { genThemeRepositoryProvider } from '@/features/gen_theme/data/gen_theme_repository';
import { requestRewardCatalog } from '@/features/level/data/reward_requests';
import { officialNotificationRepositoryProvider } from '@/features/notifications/data/official_notification_repository';
import { postRepositoryProvider } from '@/features/post/data/post_repository';
import { postCollectionRepositoryProvider } from '@/features/post_collection/data/post_collection_repository';
import { valueOrThrow } from '@/shared/domain/result';
import type { Ref } from '@/state';

/** The member's data for the arguments of routes, fetched with the client's own requests. */
export async function seededThings(ref: Ref) {
  const characters = ref.read(characterRepositoryProvider);
  const { rooms } = valueOrThrow(await ref.read(chatRoomRepositoryProvider).getChatRooms());
  const room = rooms.find(({ avatarName }) => avatarName === 'Mio')!;
  const own = valueOrThrow(await characters.getCharacterList()).characters;
  const { characterId } = own.find(({ avatarName }) => avatarName === room.avatarName)!;
  const [character, post, collection, history, themes, contests, announcements, rewards] =
    await Promise.all([
      characters.getCharacterDetail(characterId),
      ref.read(postRepositoryProvider).getPost('hana-guitar'),
      ref.read(postCollectionRepositoryProvider).getPostCollectionDetails('quiet-skies'),
      ref.read(generateHistoryRepositoryProvider).getGenerateHistories(1),
      ref.read(genThemeRepositoryProvider).getLatestGenThemes(1),
      ref.read(contestsRepositoryProvider).getActiveContests(),
      ref.read(officialNotificationRepositoryProvider).getOfficialNotifications(),
      requestRewardCatalog(ref),
    ]);
  return {
    room: { roomId: room.roomId, roomTitle: room.avatarName },
    character: valueOrThrow(character),
    post: valueOrThrow(post),
    postCollection: valueOrThrow(collection),
    picture: valueOrThrow(history)[0]!,
    theme: valueOrThrow(themes).items[0]!,
    contestData: valueOrThrow(contests)[0]!,
    officialNotification: valueOrThrow(announcements)[0]!,
    catalog: valueOrThrow(rewards),
  };
}

/** The token in the mailed link to reset a password. */
export async function mailedResetToken(ref: Ref, email: string): Promise<string> {
  await requestResetLink(ref, email);
  const answer = await fetch('/_control/mail', { headers: { accept: 'application/json' } });
  const [mail] = (await answer.json()) as { readonly link: string }[];
  return /token=([^&]+)/.exec(decodeURIComponent(mail!.link))![1]!;
}
