import { createHash, randomUUID } from 'node:crypto';
import { notFound } from '../answers';
import { DAY } from '../clock';
import { DEMO_PASSWORD, people } from '../seed/people';
import { area, type World } from './world';

/** A person's account. Everything that they own or do is in other areas, keyed by `id`. */
export interface User {
  readonly id: number;
  readonly uuid: string;
  email: string;
  password: string;
  username: string;
  name: string;
  bio: string;
  link: string;
  birthday?: readonly [year: number, month: number, day: number];
  language: string;
  isStaff: boolean;
  /** Subscribers can have one more character. */
  isSubscriber: boolean;
  /** Whether the sign-up code was entered. Before that, the account can't log in. */
  isConfirmed: boolean;
  /**
   * Paths of the profile picture in the picture storage: large, then small. Empty if there is none.
   */
  icons: readonly string[];
  readonly createdAt: number;
}

export const LONGEST_USERNAME = 30;

type NewUser = Pick<User, 'email' | 'password' | 'username'> & Partial<User>;

class Users {
  private readonly byId = new Map<number, User>();
  private lastId = 0;

  constructor(private readonly now: () => number) {}

  add(values: NewUser): User {
    this.lastId += 1;
    const user: User = {
      id: this.lastId,
      uuid: randomUUID(),
      name: values.username,
      bio: '',
      link: '',
      language: 'en',
      isStaff: false,
      isSubscriber: false,
      isConfirmed: true,
      icons: [],
      createdAt: this.now(),
      ...values,
    };
    this.byId.set(user.id, user);
    return user;
  }

  get(id: number): User | undefined {
    return this.byId.get(id);
  }

  withEmail(email: string): User | undefined {
    const wanted = email.toLowerCase();
    return this.all().find((user) => user.email.toLowerCase() === wanted);
  }

  withName(username: string): User | undefined {
    return this.all().find((user) => user.username === username);
  }

  all(): readonly User[] {
    return [...this.byId.values()];
  }

  remove(user: User): void {
    this.byId.delete(user.id);
  }
}

export const users = area((world) => {
  const all = new Users(() => world.clock.now());
  for (const { joinedDaysAgo = 90, hasPicture = true, ...person } of people) {
    all.add({
      ...person,
      password: DEMO_PASSWORD,
      uuid: steadyUuid(person.email),
      icons: hasPicture ? iconsOf(person.username) : [],
      createdAt: world.startedAt - joinedDaysAgo * DAY,
    });
  }
  return all;
});

/** The person whom a request names. */
export function namedUser(world: World, username: string | null): User {
  const user = users(world).withName(username ?? '');
  if (user) return user;
  throw notFound();
}

/** The person whom a seed names. */
export function seededUser(world: World, username: string): User {
  const user = users(world).withName(username);
  if (user) return user;
  throw new Error(`Nobody in seed/people.ts is called ${username}`);
}

function iconsOf(name: string): readonly string[] {
  const face = `/face/${encodeURIComponent(name)}.webp`;
  return [face, face];
}

/**
 * The same UUID at every start, so that settings stored by a client still belong to the account.
 */
function steadyUuid(text: string): string {
  const hex = createHash('sha256').update(text).digest('hex');
  return [
    hex.slice(0, 8),
    hex.slice(8, 12),
    `4${hex.slice(13, 16)}`,
    `8${hex.slice(17, 20)}`,
    hex.slice(20, 32),
  ].join('-');
}
