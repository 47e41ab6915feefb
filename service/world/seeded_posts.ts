import { HOUR } from '../clock';
import { characters as seededCharacters } from '../seed/characters';
import { type SeededPost, seededPosts } from '../seed/posts';
import { type Character, characters } from './characters';
import { designOf, lookOf } from './design';
import { pictures } from './pictures';
import type { Post } from './posts';
import { seededUser } from './users';
import type { World } from './world';

/** Posts with at least this many likes count as chosen by the staff. */
const LIKES_OF_A_CHOICE = 150;
const MOST_FIGURES = 2;

export function postsAtStart(world: World) {
  return seededPosts.map((seed, index) => ({
    post: postOf(world, seed, index),
    isPinned: seed.isPinned,
  }));
}

function postOf(world: World, seed: SeededPost, index: number): Post {
  const { id, prompt, caption, themeId, likes = 0, model = 3 } = seed;
  const [width, height] = seed.size ?? [832, 1216];
  const authorId = seededUser(world, seed.author).id;
  const cast = (seed.characters ?? []).map((name) => characterCalled(world, name, authorId));
  const people = cast.slice(0, MOST_FIGURES).map((character) => lookOf(character.avatar.design));
  const drawing = { prompt, width, height, seed: id, ...(people.length > 0 && { people }) };
  pictures(world).reserve(drawing, 0, id);
  const timeAt = (hoursAgo: number) =>
    Math.round(world.startedAt - hoursAgo * HOUR) * 1000 - index - 1;
  return {
    pictureId: id,
    authorId,
    order: {
      method: themeId ? 'theme' : seed.isFromPicture ? 'i2i' : 't2i',
      model,
      prompt,
      rawPrompt: prompt,
      width,
      height,
      themeId,
      isStyleTransfer: seed.isStyleTransfer,
    },
    characters: cast,
    files: [`/picture/${id}.png`, `/picture/press/${id}.webp`],
    postedAt: timeAt(seed.hoursAgo),
    featuredAt: timeAt(seed.hoursAgo / Math.log2(likes + 2) ** 2),
    outsideLikes: likes,
    isStaffChoice: likes >= LIKES_OF_A_CHOICE,
    caption,
    hashtags: caption.match(/(?<=#)\S+/g) ?? [],
    promptStatus: seed.promptStatus ?? 2,
    isNsfw: seed.isNsfw ?? false,
    isShadowBanned: seed.isShadowBanned ?? false,
  };
}

function characterCalled(world: World, name: string, authorId: number): Character {
  const all = characters(world);
  const owner = seededCharacters.find((character) => character.name === name)?.owner;
  const living = owner && all.of(seededUser(world, owner).id).find((own) => own.name === name);
  if (living) return living;
  const avatar = all.newAvatar(designOf({ cut: 'ponytail', hair: ['peach'], outfit: 'coat' }));
  const deleted = all.add(authorId, { name, avatar });
  all.remove(deleted);
  return deleted;
}
