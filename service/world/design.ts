import { type Look, lookWith } from '../../assets_src/figure/look';
import { type DesignOption, designOptions } from '../seed/design_options';

/** The options that make up a character. In each category they are in the order of their choice. */
export type Design = readonly DesignOption[];

export function lookOf(design: Design): Look {
  const traits: Record<string, unknown> = {};
  for (const [name, value] of design.flatMap((option) => Object.entries(option.traits))) {
    const before = traits[name];
    traits[name] = Array.isArray(before) ? before.concat(value) : value;
  }
  return lookWith(traits);
}

/** The options that lead to this appearance. */
export function designOf(traits: Partial<Look>): Design {
  const look = lookWith(traits);
  return designOptions
    .filter((option) => shows(look, option) && isInUse(look, option))
    .sort((a, b) => (a.category === b.category ? rank(look, a) - rank(look, b) : a.id - b.id));
}

export const defaultDesign = designOf({});

function shows(look: Look, { traits }: DesignOption): boolean {
  return Object.entries(traits).every(([name, value]) => {
    const own: unknown = look[name as keyof Look];
    return Array.isArray(own) ? own.includes(String(value)) : own === value;
  });
}

function isInUse(look: Look, { category, tab }: DesignOption): boolean {
  if (category === 'BREASTS') return look.gender === 'female';
  if (category === 'EYE_COLOR') return tab === (look.eyes.length > 1 ? 'ODD_EYE' : 'SINGLE_COLOR');
  return true;
}

/** The order of choice is visible only for colours. */
function rank(look: Look, { category, name }: DesignOption): number {
  const colors: readonly string[] = category === 'HAIR_COLOR' ? look.hair : look.eyes;
  return colors.indexOf(name);
}
