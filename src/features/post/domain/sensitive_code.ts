/** What moderation has decided about a post. Only a `normal` one may be shown openly. */
export type SensitiveCode = 'normal' | 'nsfw' | 'shadowBan' | 'nsfwAndShadowBan';

/** Whether the post was removed for breaking the rules. */
export function isNsfw(code: SensitiveCode): boolean {
  return code === 'nsfw' || code === 'nsfwAndShadowBan';
}
