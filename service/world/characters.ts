/*
 * Keeps the characters of all users in memory, with their avatars and personas, and puts their
 * portraits into storage. An avatar comes from `newAvatar` first and is then passed to `register`
 * or `redesign`, which store its pictures under the avatar's id. Within one owner, `order` runs
 * from 0 without gaps: `add` appends, `swap` exchanges two places and `remove` renumbers. The
 * seeding at the end calls `add` directly, so it skips the room check, the pending icon and the
 * mission of `register`.
 */
import { Refusal } from '../answers';
import { HOUR } from '../clock';
import { type PortraitKind, portrait } from '../pictures/portrait';
import { characters as seededCharacters } from '../seed/characters';
import { type Design, designOf, lookOf } from './design';
import { missions } from './missions';
import { pictures } from './pictures';
import { settings } from './settings';
import { storage } from './storage';
import { seededUser, type User, users } from './users';
import { area, type World } from './world';

/** A saved design. Its pictures are stored under its id, so a redesign has new URLs. */
export interface Avatar {
  readonly id: number;
  readonly design: Design;
}

export interface Character {
  readonly id: number;
  readonly ownerId: number;
  avatar: Avatar;
  name: string;
  /** Its index in the owner's list. The character at 0 is the main one. */
  order: number;
  readonly createdAt: number;
  isIconPending?: boolean;
  /** The path of a seeded picture, or the URL that its owner has sent. */
  cover?: string;
  /** Undefined until the character can be chatted with. */
  persona?: Persona;
}

/** Who may see a character. The index is the scope's code. */
export const SCOPES = ['AUTHOR_ONLY', 'FOLLOWER_ONLY', 'PUBLIC', 'FOLLOWEE_ONLY'] as const;

interface Persona {
  readonly id: number;
  readonly personality: string;
  readonly profile: string;
  /** Example dialogues: a situation and a line, joined by "*", or only a line. */
  readonly sentences: readonly string[];
  readonly scope: (typeof SCOPES)[number];
  readonly language: string;
}

const PORTRAITS: readonly PortraitKind[] = ['standing', 'face', 'chibi'];

class Characters {
  private readonly byId = new Map<number, Character>();
  private lastId = 0;
  private lastAvatarId = 0;
  private lastPersonaId = 0;

  constructor(private readonly world: World) {}

  /**
   * Doesn't check for room; `register` does that before it calls this.
   */
  add(
    ownerId: number,
    values: Pick<Character, 'name' | 'avatar'>,
    createdAt = this.world.clock.now(),
  ): Character {
    this.lastId += 1;
    // Read before the character is in the map, so the count is the next free index: an owner with
    // two characters gets 2.
    const order = this.of(ownerId).length;
    const character: Character = { ...values, id: this.lastId, ownerId, order, createdAt };
    this.byId.set(character.id, character);
    this.storePortraits(character);
    return character;
  }

  newAvatar(design: Design): Avatar {
    this.lastAvatarId += 1;
    return { id: this.lastAvatarId, design };
  }

  /**
   * A new character counts for a quest, and becomes the profile picture of a person without one.
   */
  register(owner: User, name: string, avatar: Avatar) {
    // Throws before anything has been added, so a refused registration leaves no trace.
    this.checkRoom(owner.id);
    const character = this.add(owner.id, { name, avatar });
    character.isIconPending = true;
    this.world.clock.after(settings(this.world).iconSeconds * 1000, () => {
      character.isIconPending = false;
    });
    if (owner.icons.length === 0) owner.icons = iconsOf(character);
    return { character, mission: missions(this.world).did(owner.id, 'REGISTER_CHARACTER') };
  }

  redesign(character: Character, name: string, avatar: Avatar): void {
    const owner = users(this.world).get(character.ownerId);
    // Must be compared before the avatar is replaced, because the path contains the avatar's id.
    // If avatar 5 gives way to 9, an owner who shows `/character/5/face.webp` moves on to
    // `/character/9/face.webp`; one with another picture keeps it.
    const isOwnersPicture = owner?.icons[0] === portraitPath(character, 'face');
    // Changes the object in place, so chat rooms, which hold and compare the character by
    // reference, see the new name and look.
    Object.assign(character, { name, avatar });
    this.storePortraits(character);
    if (isOwnersPicture) owner.icons = iconsOf(character);
  }

  savePersona(character: Character, name: string, values: Omit<Persona, 'id'>): void {
    // Only the first save takes a new id. Later saves replace the other values but keep the
    // persona's id.
    if (!character.persona) this.lastPersonaId += 1;
    character.name = name;
    character.persona = { ...values, id: character.persona?.id ?? this.lastPersonaId };
  }

  all(): readonly Character[] {
    return [...this.byId.values()];
  }

  get(id: number): Character | undefined {
    return this.byId.get(id);
  }

  of(ownerId: number): readonly Character[] {
    return this.all()
      .filter((character) => character.ownerId === ownerId)
      .sort((a, b) => a.order - b.order);
  }

  /**
   * Both must belong to the same owner, since places are counted per owner.
   */
  swap(first: Character, second: Character): void {
    [first.order, second.order] = [second.order, first.order];
  }

  remove(character: Character): void {
    this.byId.delete(character.id);
    // Closes the gap: places 0, 2, 3 become 0, 1, 2. If the main character is removed, the next
    // one takes place 0 and becomes the main one.
    for (const [index, left] of this.of(character.ownerId).entries()) left.order = index;
  }

  limit(ownerId: number) {
    const isSubscriber = users(this.world).get(ownerId)?.isSubscriber;
    // A subscriber has room for 1 + 4 = 5 characters, anybody else for 0 + 3 = 3. An unknown owner
    // counts as a non-subscriber.
    return {
      subscription_limit: isSubscriber ? 1 : 0,
      without_subscription_limit: isSubscriber ? 4 : 3,
    };
  }

  hasRoom(ownerId: number): boolean {
    const limit = this.limit(ownerId);
    return this.of(ownerId).length < limit.subscription_limit + limit.without_subscription_limit;
  }

  checkRoom(ownerId: number): void {
    if (this.hasRoom(ownerId)) return;
    throw new Refusal(400, { message: 'No more characters can be registered.' });
  }

  private storePortraits(character: Character): void {
    const look = lookOf(character.avatar.design);
    for (const kind of PORTRAITS) {
      // A portrait is drawn when `read` is called, from the look computed here, so a later
      // redesign doesn't alter pictures stored under the old avatar.
      storage(this.world).put(portraitPath(character, kind), {
        type: 'image/webp',
        read: () => portrait(look, kind),
      });
    }
  }
}

function iconsOf(character: Character): readonly string[] {
  return [portraitPath(character, 'face'), portraitPath(character, 'face')];
}

export function portraitPath(character: Character, kind: PortraitKind): string {
  return `/character/${character.avatar.id}/${kind}.webp`;
}

/**
 * The picture's id comes from the character and not from the avatar, so a redesign keeps the
 * cover.
 */
function drawCover(world: World, character: Character, prompt: string): string {
  const id = `cover-${character.id}`;
  const people = [lookOf(character.avatar.design)];
  pictures(world).reserve({ prompt, width: 832, height: 1248, seed: id, people }, 0, id);
  return `/picture/press/${id}.webp`;
}

export const characters = area((world) => {
  const all = new Characters(world);
  for (const [index, { owner, name, look, cover, ...persona }] of seededCharacters.entries()) {
    const avatar = all.newAvatar(designOf(look));
    // The first seeded character is one hour old, the third three hours, so lower ids are newer
    // here.
    const createdAt = world.startedAt - (index + 1) * HOUR;
    const character = all.add(seededUser(world, owner).id, { name, avatar }, createdAt);
    if (cover !== undefined) character.cover = drawCover(world, character, cover);
    const { personality, profile = '', sentences = [], isPublic = 0, language = 'en' } = persona;
    // A seed without a personality stays without a persona, so nobody but its owner may see it.
    if (personality === undefined) continue;
    const scope = SCOPES[isPublic];
    all.savePersona(character, name, { personality, profile, sentences, scope, language });
  }
  return all;
});
