/** A pending request to follow doesn't count as a follow. */
export interface FollowState {
  readonly isFollow: boolean;
  /** The signed-in person has asked a private account, which has not answered yet. */
  readonly isRequested: boolean;
}

/** How somebody is related to the signed-in person. */
export interface Relation extends FollowState {
  readonly isPrivate: boolean;
  readonly isBlocking: boolean;
}

export const notFollowing: FollowState = { isFollow: false, isRequested: false };

/** The state expected after a press on the follow button. The backend's answer decides. */
export function toggled(state: FollowState, isPrivate: boolean): FollowState {
  if (state.isFollow || state.isRequested) return notFollowing;
  return { isFollow: !isPrivate, isRequested: isPrivate };
}

/** Why somebody's posts, followers and followees are hidden; undefined if they are not. */
export function whyHidden(relation: Relation): 'blocking' | 'private' | undefined {
  if (relation.isBlocking) return 'blocking';
  return relation.isPrivate && !relation.isFollow ? 'private' : undefined;
}
