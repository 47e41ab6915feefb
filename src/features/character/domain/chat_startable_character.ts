import type { Identifiable } from '@/shared/model/paged_async_value';

/** A character with which somebody can start a chat. Its fields are those of `CharacterDetail`. */
export interface ChatStartableCharacter extends Identifiable {
  readonly characterId: number;
  readonly characterSettingId?: number;
  /** The picture that its card shows. */
  readonly avatarS3: string;
  readonly avatarName: string;
  readonly characterProfile?: string;
  readonly isPublic?: number;
  readonly language?: string;
}

export interface CharacterBatch {
  readonly characters: readonly ChatStartableCharacter[];
  /** The service's cursor for the next batch. */
  readonly acquiredTime?: string;
}
