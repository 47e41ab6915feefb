import type { Emblem } from './emblem';
import { notFollowing, type Relation } from './relation';

/** A person as their profile shows them. */
export interface UserDto extends Relation {
  readonly username: string;
  /** The display name, which people can change freely. */
  readonly name: string;
  readonly bio: string;
  readonly link: string;
  /** Addresses of the profile picture: the large one, then the one for lists. */
  readonly iconS3: readonly string[];
  readonly postCount: number;
  readonly followerCount: number;
  readonly followeeCount: number;
  readonly emblemData: readonly Emblem[];
  /** Whether the person belongs to the staff; the service says so only to themselves. */
  readonly isSuperUser: boolean;
}

/** Placeholder until a profile is loaded. */
export const noUser: UserDto = {
  username: '',
  name: '',
  bio: '',
  link: '',
  iconS3: [],
  postCount: 0,
  followerCount: 0,
  followeeCount: 0,
  emblemData: [],
  isSuperUser: false,
  ...notFollowing,
  isPrivate: false,
  isBlocking: false,
};

/** Also adjusts the follower count, but not again if the same change arrives twice. */
export function withRelation(user: UserDto, change: Partial<Relation>): UserDto {
  const changed = { ...user, ...change };
  const followerCount = user.followerCount + Number(changed.isFollow) - Number(user.isFollow);
  return { ...changed, followerCount };
}
