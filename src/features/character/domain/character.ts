import type { Identifiable } from '@/shared/model/paged_async_value';

/** One entry of somebody's list of characters. Two of them are the same when their ids are. */
export interface Character extends Identifiable {
  readonly characterId: number;
  /** The character's chat persona, once one was saved. */
  readonly characterSettingId?: number;
  /** The character's design. */
  readonly avatarId: number;
  /** The address of the icon; empty while the service is still making it. */
  readonly avatarS3: string;
  readonly avatarName: string;
  readonly isMain: boolean;
  /** Its place in the owner's list. */
  readonly order: number;
  /** The viewer's chat room with the character. */
  readonly chatroomId?: string;
}
