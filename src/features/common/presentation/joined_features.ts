import type { Result } from '@/shared/domain/result';
import { provider, type Ref } from '@/state';

/**
 * What the tab shell will ask of features that are not built yet. While one is absent its pop-up is
 * left out, and a link to it opens the page that says so.
 */
export interface JoinedFeatures {
  /** Gives the id of the collection that an invitation link opens. */
  readonly isValidInviteLink?: (ref: Ref, invitationLinkId: string) => Promise<Result<string>>;
}

export const joinedFeaturesProvider = provider<JoinedFeatures>(() => ({}), {
  name: 'joinedFeaturesProvider',
});
