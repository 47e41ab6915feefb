import { type PortraitKind, portrait } from '../pictures/portrait';
import { characters as seededCharacters } from '../seed/characters';
import { storage } from './storage';
import { seededUser, users } from './users';
import { area, type World } from './world';

export interface Character {
  readonly id: number;
  readonly ownerId: number;
  /** The words its pictures are drawn from. */
  look: string;
  name: string;
  /** Its place in the owner's list, from 1; the first one is the main character. */
  order: number;
  cover?: string;
  /** Set once the character can be chatted with. */
  settingId?: number;
  personality?: string;
  profile?: string;
  sentences?: readonly string[];
  isPublic?: number;
  language?: string;
}

const PORTRAITS: readonly PortraitKind[] = ['standing', 'face', 'chibi'];

class Characters {
  private readonly byId = new Map<number, Character>();
  private lastId = 0;

  constructor(private readonly world: World) {}

  add(ownerId: number, values: Omit<Character, 'id' | 'ownerId' | 'order'>): Character {
    this.lastId += 1;
    const order = this.of(ownerId).length + 1;
    const character: Character = { ...values, id: this.lastId, ownerId, order };
    this.byId.set(character.id, character);
    for (const kind of PORTRAITS) {
      storage(this.world).put(portraitPath(character, kind), {
        type: 'image/webp',
        read: () => portrait({ look: character.look, seed: `character ${character.id}` }, kind),
      });
    }
    return character;
  }

  get(id: number): Character | undefined {
    return this.byId.get(id);
  }

  of(ownerId: number): readonly Character[] {
    return [...this.byId.values()]
      .filter((character) => character.ownerId === ownerId)
      .sort((a, b) => a.order - b.order);
  }

  swap(first: Character, second: Character): void {
    [first.order, second.order] = [second.order, first.order];
  }

  remove(character: Character): void {
    this.byId.delete(character.id);
    for (const [index, left] of this.of(character.ownerId).entries()) left.order = index + 1;
  }

  limit(ownerId: number) {
    const isSubscriber = users(this.world).get(ownerId)?.isSubscriber;
    return {
      subscription_limit: isSubscriber ? 1 : 0,
      without_subscription_limit: isSubscriber ? 4 : 3,
    };
  }
}

export function portraitPath(character: Character, kind: PortraitKind): string {
  return `/character/${character.id}/${kind}.webp`;
}

export const characters = area((world) => {
  const all = new Characters(world);
  for (const { owner, ...seeded } of seededCharacters) {
    const character = all.add(seededUser(world, owner).id, seeded);
    if (seeded.personality !== undefined) character.settingId = character.id;
  }
  return all;
});
