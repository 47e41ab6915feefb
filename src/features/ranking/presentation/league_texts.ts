/*
 * Turns a league into its name, animal and range of levels. Name and animal come from a table by
 * id, with a general fallback, so a league that the service adds still gets a label.
 */
import { levelText } from '@/features/level/presentation/level_text';
import type { L10n } from '@/gen_l10n/l10n';
import type { League } from '../domain/league';

/** In the order of their ids, which start at 1. */
const knownLeagues = [
  { name: 'leagueRookie', animal: '🐣' },
  { name: 'leagueCrab', animal: '🦀' },
  { name: 'leagueOctopus', animal: '🐙' },
  { name: 'leaguePenguin', animal: '🐧' },
  { name: 'leagueTurtle', animal: '🐢' },
  { name: 'leagueDolphin', animal: '🐬' },
  { name: 'leagueCrocodile', animal: '🐊' },
  { name: 'leagueShark', animal: '🦈' },
  { name: 'leagueWhale', animal: '🐳' },
] as const;

export function leagueName(l10n: L10n, { id }: League): string {
  // Id 1 is at index 0 and id 9 at index 8. Id 10 gives undefined, and so the general word
  // followed by 10.
  const known = knownLeagues[id - 1];
  return known === undefined ? `${l10n.league} ${id}` : l10n[known.name];
}

export function leagueAnimal({ id }: League): string {
  return knownLeagues[id - 1]?.animal ?? '🏆';
}

export function leagueLevels({ minLevel, maxLevel }: League): string {
  // Levels 5 to 9 end in `–9`; without a maximum the text of level 5 is followed by `+`.
  return `${levelText(minLevel)}${maxLevel === undefined ? '+' : `–${maxLevel}`}`;
}
