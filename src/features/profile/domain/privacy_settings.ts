type ContentFilter = 'SAFETY_ONLY' | 'ALL';

/** Everybody, those whom the person follows, or nobody. */
type Audience = 'PUBLIC' | 'FOLLOWING_ONLY' | 'PRIVATE';

/** What the signed-in person has chosen to see and to allow. */
export interface PrivacySettings {
  readonly isPrivate: boolean;
  readonly contentFilter: ContentFilter;
  readonly commentPrivacy: Audience;
  readonly mentionPrivacy: Audience;
}
