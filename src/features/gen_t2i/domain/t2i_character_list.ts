/*
 * Keeps the characters of a picture by position, where an undefined slot marks a free place. No
 * method changes the slots in place: each edit gives a new list, or the same one if there is
 * nothing to do, so the result has to be used.
 */
import type { Character } from '@/features/character/domain/character';

type Slots = readonly (Character | undefined)[];

/**
 * The characters in the picture: the left one, then the right one. Without slots there are none.
 */
export class T2iCharacterList {
  constructor(readonly slots?: Slots) {}

  get leftCharacter(): Character | undefined {
    return this.slots?.[0];
  }
  get rightCharacter(): Character | undefined {
    return this.slots?.[1];
  }
  get selected(): readonly Character[] {
    return (this.slots ?? []).filter((slot) => slot !== undefined);
  }

  has({ characterId }: Character): boolean {
    return this.selected.some((character) => character.characterId === characterId);
  }

  add(character: Character): T2iCharacterList {
    const { slots = [] } = this;
    // A gap is filled before the list grows: [undefined, b] plus a becomes [a, b], and so does [a]
    // plus b.
    const free = slots.length >= 2 ? slots.indexOf(undefined) : -1;
    return new T2iCharacterList(free >= 0 ? slots.with(free, character) : [...slots, character]);
  }

  /** The character on the right stays there. */
  remove({ characterId }: Character): T2iCharacterList {
    const { slots } = this;
    // Filtering would move the right character to index 0, so the left one of two leaves a gap
    // instead.
    if (slots?.length === 2 && slots[0]?.characterId === characterId) {
      return new T2iCharacterList([undefined, slots[1]]);
    }
    return new T2iCharacterList(slots?.filter((slot) => slot?.characterId !== characterId));
  }

  replace(character: Character | undefined): T2iCharacterList {
    return new T2iCharacterList([character]);
  }

  replaceWhere({ characterId }: Character, replacement: Character): T2iCharacterList {
    return new T2iCharacterList(
      this.slots?.map((slot) => (slot?.characterId === characterId ? replacement : slot)),
    );
  }

  clear(): T2iCharacterList {
    return new T2iCharacterList();
  }

  /** Only the first character. */
  toSingle(): T2iCharacterList {
    // With [undefined, b], b becomes the left character, because selected skips gaps.
    return this.slots === undefined ? this : this.replace(this.selected[0]);
  }

  swap(): T2iCharacterList {
    const { slots, leftCharacter, rightCharacter } = this;
    if (slots === undefined || slots.length === 0) return this;
    // A lone left character moves to the right, [a] to [undefined, a], and [undefined, b] becomes
    // [b] without a trailing gap.
    return new T2iCharacterList(
      leftCharacter === undefined ? [rightCharacter] : [rightCharacter, leftCharacter],
    );
  }
}
