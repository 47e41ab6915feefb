/** What the signed-in person has chosen to see and to allow. The service may offer more choices. */
export interface PrivacySettings {
  readonly isPrivate: boolean;
  /** "SAFETY_ONLY" or "ALL". */
  readonly contentFilter: string;
  /** "PUBLIC", "FOLLOWING_ONLY" (those whom the person follows) or "PRIVATE", which is nobody. */
  readonly commentPrivacy: string;
  /** As for comments. */
  readonly mentionPrivacy: string;
}
