import type { Emblem } from './emblem';
import { notFollowing, type Relation } from './relation';

/** A person as their profile shows them. */
export interface UserDto extends Relation {
  readonly username: string;
  /** The name to show; people change it as they like. */
  readonly name: string;
  readonly bio: string;
  readonly link: string;
  /** Addresses of the profile picture: the large one, then the one for lists. */
  readonly iconS3: readonly string[];
  readonly postCount: number;
  readonly followerCount: number;
  readonly followeeCount: number;
  readonly emblemData: readonly Emblem[];
  /** Whether the person belongs to the staff: told to nobody but themselves. */
  readonly isSuperUser: boolean;
}

/** Stands in until a profile is loaded. */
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

/** The count of followers goes along, and only once for a state that is told twice. */
export function withRelation(user: UserDto, change: Partial<Relation>): UserDto {
  const changed = { ...user, ...change };
  const followerCount = user.followerCount + Number(changed.isFollow) - Number(user.isFollow);
  return { ...changed, followerCount };
}
