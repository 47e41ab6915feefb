export type { Character } from '@/features/character/domain/character';
export type { CharacterDetail } from '@/features/character/domain/character_detail';
export type { ContestData } from '@/features/contest/domain/contest_data';
export type { GeneratePictureState } from '@/features/gen_common/domain/generate_picture_state';
export type { GeneratedImage } from '@/features/gen_common/domain/generated_image';
export type { GenerationImageSize } from '@/features/gen_common/domain/generation_image_size';
export type { I2iType } from '@/features/gen_common/domain/i2i_type';
export type { ThemeInputData } from '@/features/gen_common/domain/theme_input_data';
export type { NormalNotification } from '@/features/notifications/domain/normal_notification';
export type { Mission } from '@/features/quest/domain/mission';

/**
 * What routes carry for screens that are not built yet. The router only passes it through; each
 * type moves to its feature together with the first screen that looks inside.
 */
export type InviteMission = object;
export type Post = object;
export type PostCollection = object;
export type PromptPublicationRange = string;
export type QuoteExample = object;
export type UnregisteredCharacterImage = object;
