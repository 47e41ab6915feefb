/** The result of moderation. Only a `normal` post may be shown uncovered. */
export type SensitiveCode = 'normal' | 'nsfw' | 'shadowBan' | 'nsfwAndShadowBan';

/** Whether the post was removed for breaking the rules. */
export function isNsfw(code: SensitiveCode): boolean {
  return code === 'nsfw' || code === 'nsfwAndShadowBan';
}
