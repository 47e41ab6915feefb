/*
 * Keeps a list of theme ids for each person, and changes it through `toggle`, which the seed uses
 * too. A theme's count is its fixed `outsideSaves` plus the people here who list it.
 */
import { seededSaves, type Theme } from '../seed/themes';
import { seededUser } from './users';
import { area } from './world';

/** Who has saved which themes. */
class ThemeSaves {
  private readonly byUser = new Map<number, readonly string[]>();

  /** Theme ids, latest save first. */
  of(userId: number): readonly string[] {
    return this.byUser.get(userId) ?? [];
  }

  count({ id, outsideSaves }: Theme): number {
    return outsideSaves + [...this.byUser.values()].filter((ids) => ids.includes(id)).length;
  }

  /** Returns whether the theme is saved now. */
  toggle(userId: number, themeId: string): boolean {
    const others = this.of(userId).filter((id) => id !== themeId);
    // If filtering removed nothing, the theme wasn't saved before, so it is saved now.
    const isSaved = others.length === this.of(userId).length;
    this.byUser.set(userId, isSaved ? [themeId, ...others] : others);
    return isSaved;
  }
}

export const themeSaves = area((world) => {
  const saves = new ThemeSaves();
  for (const [username, ids] of Object.entries(seededSaves)) {
    // `toggle` puts a new id in front, so the seed's lists are added from their end to keep their
    // order.
    for (const id of ids.toReversed()) saves.toggle(seededUser(world, username).id, id);
  }
  return saves;
});
