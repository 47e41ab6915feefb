import { firstLevelsOfLeagues } from '../seed/leagues';
import { levels } from './levels';
import { likes } from './likes';
import { isRecommended } from './post_audience';
import { type Post, posts } from './posts';
import { privacy } from './privacy';
import type { World } from './world';

const PLACES = 100;

/** The league for a person's level. */
export function leagueIdOf(world: World, userId: number): number {
  const level = levels(world).level(userId);
  return firstLevelsOfLeagues.findLastIndex((first) => level >= first) + 1;
}

/**
 * The league's public posts by likes, newer ones first if equal. It is the same for every viewer.
 */
export function rankingOf(world: World, leagueId: number): readonly Post[] {
  const competes = ({ authorId }: Post) =>
    leagueIdOf(world, authorId) === leagueId && !privacy(world).of(authorId).isPrivate;
  return posts(world)
    .all()
    .filter((post) => isRecommended(post) && competes(post))
    .sort((a, b) => likes(world).count(b) - likes(world).count(a))
    .slice(0, PLACES);
}
